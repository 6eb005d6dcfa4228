import { ScrollView, View, type ViewStyle } from 'react-native';
import { defineStory } from '../../catalogue/stories';
import { Size } from '../tokens/sizes';
import { LineHeight } from '../tokens/tokens';
import { TextLabel } from './TextLabel';

const LINE_HEIGHTS = Object.values(LineHeight);
const sheet: ViewStyle = { alignSelf: 'stretch', flexGrow: 0 };
const content: ViewStyle = { paddingVertical: 16 };
const row: ViewStyle = { flexDirection: 'row', padding: 8 };
// Wide enough for the largest size.
const cell: ViewStyle = { width: 160, alignItems: 'flex-start', justifyContent: 'center' };
const gray = { backgroundColor: 'gray' };

export default defineStory({
  title: 'Base',
  name: 'Text Label',
  component: () => (
    <ScrollView style={sheet}>
      <ScrollView contentContainerStyle={content} horizontal>
        <View>
          <View style={row}>
            {['Size', ...LINE_HEIGHTS].map(heading => (
              <View key={heading} style={cell}>
                <TextLabel fontWeight="Bold" lineHeight="Compact" size="M">
                  {heading}
                </TextLabel>
              </View>
            ))}
          </View>
          {Object.values(Size).map(size => (
            <View key={size} style={row}>
              <View style={cell}>
                <TextLabel lineHeight="Compact" size={size}>
                  {size}
                </TextLabel>
              </View>
              {LINE_HEIGHTS.map(lineHeight => (
                <View key={lineHeight} style={cell}>
                  <View style={gray}>
                    <TextLabel lineHeight={lineHeight} size={size}>
                      Example
                    </TextLabel>
                  </View>
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    </ScrollView>
  ),
});
