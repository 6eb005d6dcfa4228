import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View, type ViewStyle } from 'react-native';
import type { TimeFrame } from '../../core/model/appTypes';
import { useHorizontalWheel } from '../scroll/useHorizontalWheel';
import { ButtonSelector } from './ButtonSelector';

interface ButtonsSelectorProps {
  frames: readonly TimeFrame[];
  selectedTimeFrame?: TimeFrame;
  onTimeFrameChange: (frame: TimeFrame) => void;
}

const strip: ViewStyle = { flexGrow: 0, maxWidth: '100%' };
const content: ViewStyle = { padding: 8 };
const row: ViewStyle = { flexDirection: 'row' };

/** The strip of time frames under a chart. */
export const ButtonsSelector = ({
  frames,
  selectedTimeFrame,
  onTimeFrameChange,
}: ButtonsSelectorProps) => {
  const { t } = useTranslation();
  const scrollView = useRef<ScrollView>(null);
  useHorizontalWheel(scrollView);
  return (
    <ScrollView
      ref={scrollView}
      contentContainerStyle={content}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={strip}
    >
      <View role="radiogroup" style={row}>
        {frames.map(frame => (
          <ButtonSelector
            key={frame}
            active={frame === selectedTimeFrame}
            label={t(`graphs:timeFrames.${frame}`)}
            onPress={() => onTimeFrameChange(frame)}
            padding={[4, 12]}
            size="M"
          />
        ))}
      </View>
    </ScrollView>
  );
};
