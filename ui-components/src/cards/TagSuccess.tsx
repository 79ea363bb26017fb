import { StyleSheet } from 'react-native';
import { Icon } from 'ui-components/images/Icon';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { Tag, type TagProps } from './Tag';

type TagSuccessProps = Pick<TagProps, 'value' | 'style' | 'textStyle'>;

export const TagSuccess = ({ style, ...props }: TagSuccessProps) => (
  <Tag
    {...props}
    style={[styles.tag, style]}
    leftIcon={<Icon name="circle-check" size={scaleModerate(16)} />}
  />
);

const styles = StyleSheet.create({
  tag: {
    backgroundColor: uiKitColors.SEMANTIC_LIGHT_SURFACE_SUCCESS_GREEN,
  },
});
