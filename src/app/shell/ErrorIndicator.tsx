import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { removeError } from '@/core/errors/errorSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

/** The pod's latest messages, for users who have switched them on to look into a fault. A tap removes one. */
export const ErrorIndicator = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { enabled, errors } = useAppSelector(({ error }) => error);
  const dispatch = useAppDispatch();
  return (
    enabled && (
      <View style={style}>
        {errors.map((entry) => (
          <ActionButton
            key={entry.key}
            noFlex
            buttonStyle={styles.line}
            textStyle={appTypography.MARK_PRO_LIGHT_THEME_BODY_BODY_1}
            onPress={() => dispatch(removeError(entry))}
          >
            {entry.errorText}
          </ActionButton>
        ))}
      </View>
    )
  );
};

const styles = StyleSheet.create({
  line: {
    backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT,
    marginTop: scaleModerate(4),
    paddingHorizontal: scaleModerate(8),
    alignSelf: 'flex-start',
  },
});
