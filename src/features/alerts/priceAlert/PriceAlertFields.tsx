import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, type ViewStyle } from 'react-native';
import { AlertFrequency, AlertOperator } from '../../../core/model/alerts';
import { Segmented } from '../../../design/choices/Segmented';
import { TextInput } from '../../../design/input/TextInput';
import { Flex } from '../../../design/layout/Flex';
import { Tag } from '../../../design/selectors/Tag';
import { TextLabel } from '../../../design/text/TextLabel';
import { ElementState } from '../../../design/tokens/tokens';
import { filterTarget, isValidTarget } from './targetPrice';

export interface PriceAlertForm {
  operator: AlertOperator;
  /** The target as it is typed. */
  value: string;
  frequency: AlertFrequency;
}

interface PriceAlertFieldsProps extends PriceAlertForm {
  placeholder?: string;
  onChange: (change: Partial<PriceAlertForm>) => void;
  /** Gets a negative number for a target below the price. */
  onPressPercent: (percent: number) => void;
}

const OPERATORS = Object.values(AlertOperator);
const FREQUENCIES = Object.values(AlertFrequency);
const PERCENTAGES = [10, 20, 30, 40, 50];

const content: ViewStyle = { padding: 16, gap: 12 };
const tags: ViewStyle = { gap: 8, marginBottom: 8 };
/** Room for the longer text, so that the sheet does not jump under the finger. */
const helpText: ViewStyle = { minHeight: 40 };

export const PriceAlertFields = memo(
  ({
    operator,
    value,
    frequency,
    placeholder,
    onChange,
    onPressPercent,
  }: PriceAlertFieldsProps) => {
    const { t } = useTranslation();
    const hasError = !!value && !isValidTarget(value);
    return (
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={content}
        keyboardShouldPersistTaps="handled"
      >
        <TextLabel fontWeight="Medium" size="L">
          {t('notifications:conditions')}
        </TextLabel>
        <Segmented
          items={OPERATORS.map(item => t(`notifications:operators.text.${item}`))}
          label={t('notifications:conditions')}
          onSelect={index => onChange({ operator: OPERATORS[index] })}
          selectedIndex={OPERATORS.indexOf(operator)}
        />
        <TextInput
          inputProps={{
            'aria-label': t('notifications:target_value'),
            inputMode: 'decimal',
            keyboardType: 'decimal-pad',
            onChangeText: typed => onChange({ value: filterTarget(typed) }),
            placeholder,
            returnKeyType: 'done',
            value,
          }}
          showClearButton={false}
          size="S"
          state={hasError ? ElementState.Error : ElementState.Default}
        />
        <Flex horizontal style={tags} width="Fill">
          {PERCENTAGES.map(percent => (
            <Tag
              key={percent}
              fullWidth
              label={`${t(`notifications:operators.operator.${operator}`)}${percent}%`}
              onPress={() => onPressPercent(operator === AlertOperator.GT ? percent : -percent)}
              padding={[10, 4]}
              size="M"
              type="pill"
            />
          ))}
        </Flex>
        <TextLabel fontWeight="Medium" size="L">
          {t('notifications:frequency')}
        </TextLabel>
        <Segmented
          items={FREQUENCIES.map(item => t(`notifications:frequencies.${item}`))}
          label={t('notifications:frequency')}
          onSelect={index => onChange({ frequency: FREQUENCIES[index] })}
          selectedIndex={FREQUENCIES.indexOf(frequency)}
        />
        <Flex alignItems="flex-start" style={helpText} width="Fill">
          <TextLabel size="S" textTheme="Secondary">
            {t(`notifications:frequency_help_text.${frequency}`)}
          </TextLabel>
        </Flex>
      </ScrollView>
    );
  },
);
PriceAlertFields.displayName = 'PriceAlertFields';
