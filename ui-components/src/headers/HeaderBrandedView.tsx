import { Image, StyleSheet } from 'react-native';
import halvornOneLogo from 'ui-components/images/halvorn-one-logo.png';
import { scaleModerate } from 'ui-components/theme/scale';
import { type HeaderProps, HeaderView } from './HeaderView';
import { useHeaderTop } from './useHeaderTop';

type HeaderBrandedViewProps = Pick<HeaderProps, 'rightIcon' | 'rightIconFunc' | 'rightComponent'>;

export const HeaderBrandedView = (props: HeaderBrandedViewProps) => {
  const paddingTop = useHeaderTop(TOP, TOP);
  return (
    <HeaderView
      {...props}
      lightTheme
      hideText
      style={[styles.header, { paddingTop }]}
      leftComponent={<Image source={halvornOneLogo} style={styles.logo} accessibilityLabel="Halvorn One" />}
    />
  );
};

const TOP = scaleModerate(20);

const styles = StyleSheet.create({
  header: {
    paddingLeft: scaleModerate(16),
  },
  logo: {
    width: scaleModerate(132),
    height: scaleModerate(22),
  },
});
