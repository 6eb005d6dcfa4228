import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { usePressedBackground } from '../../quotes/rows/usePressedBackground';
import { TagList } from './TagList';

interface NewsRowProps {
  title: string;
  source?: string;
  formattedDate: string;
  tags?: readonly string[];
  onPress: () => void;
}

const TAG_LIMIT = 2;

const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 4 };
/** Where the pills leave too little room, date and source move to a line of their own. */
const secondLine: ViewStyle = { ...line, flexWrap: 'wrap', columnGap: 12, marginTop: 6 };
const origin: ViewStyle = { ...line, flexShrink: 1, marginLeft: 'auto' };
const whole: ViewStyle = { flexShrink: 0 };
const shrinking: ViewStyle = { flexShrink: 1 };

const detail = { numberOfLines: 1, size: 'S', textTheme: 'Secondary' } as const;

export const NewsRow = memo(
  ({ title, source, formattedDate, tags = [], onPress }: NewsRowProps) => (
    <Flex
      {...usePressedBackground(onPress)}
      alignItems="stretch"
      aria-label={[title, ...new Set(tags), formattedDate, source].filter(Boolean).join(', ')}
      padding={[12, 16]}
      width="Fill"
    >
      <TextLabel fontWeight="Medium" numberOfLines={2} size="XXL">
        {title}
      </TextLabel>
      <View style={secondLine}>
        {tags.length > 0 && (
          <TagList limit={TAG_LIMIT} tags={tags} type="pill" variant="primary-color" />
        )}
        <View style={origin}>
          <View style={whole}>
            <TextLabel {...detail}>{formattedDate}</TextLabel>
          </View>
          <TextLabel fontWeight="Medium" size="S" textTheme="Secondary">
            •
          </TextLabel>
          <View style={shrinking}>
            <TextLabel {...detail}>{source}</TextLabel>
          </View>
        </View>
      </View>
    </Flex>
  ),
);
NewsRow.displayName = 'NewsRow';
