import { View, type ViewStyle } from 'react-native';
import { TextLabel } from '../design/text/TextLabel';
import { useActionLog } from './actionLog';

const entry: ViewStyle = { paddingVertical: 4, paddingHorizontal: 16 };

/** What the story has told, the newest first. */
export const Actions = () => {
  const entries = useActionLog();
  return (
    <View role="log">
      {entries.length === 0 && (
        <View style={entry}>
          <TextLabel size="M" textTheme="Secondary">
            Nothing yet.
          </TextLabel>
        </View>
      )}
      {entries.map(({ id, name, details }) => (
        <View key={id} style={entry}>
          <TextLabel fontWeight="Medium" size="M">
            {name}
          </TextLabel>
          {!!details && (
            <TextLabel size="S" textTheme="Secondary">
              {details}
            </TextLabel>
          )}
        </View>
      ))}
    </View>
  );
};
