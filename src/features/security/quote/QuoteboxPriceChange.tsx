import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { TextLabel } from '../../../design/text/TextLabel';
import { ChangeDirection } from '../../../design/tokens/tokens';
import { getTextTheme } from '../../quotes/changeLooks';
import { getShownDirection } from './getShownDirection';

interface QuoteboxPriceChangeProps {
  /** The change as it is written, absent when it is not known. */
  value?: string;
  changeUnit?: string;
}

const row: ViewStyle = { flexDirection: 'row', alignItems: 'baseline', gap: 2 };

/** The day's change as an amount. A fall has no minus: the pill beside it has one. */
export const QuoteboxPriceChange = ({ value, changeUnit }: QuoteboxPriceChangeProps) => {
  const { t } = useTranslation();
  const direction = getShownDirection(value);
  const textTheme = getTextTheme(direction);
  const amount = direction === ChangeDirection.UP ? `+${value}` : value?.replace('-', '');
  return (
    <View style={row}>
      <TextLabel fontWeight="Medium" lineHeight="Compact" size="XXL" textTheme={textTheme}>
        {amount ?? t('securityList:not_available')}
      </TextLabel>
      {!!value && !!changeUnit && (
        <TextLabel
          fontWeight="Medium"
          lineHeight="Compact"
          numberOfLines={1}
          size="S"
          textTheme={textTheme}
        >
          {changeUnit}
        </TextLabel>
      )}
    </View>
  );
};
