/*
 * Shows the pushed messages as cards over the page. The message subject holds the list: the
 * component subscribes to it, takes the first three entries and portals them into the document
 * body. A press on a card's texts or on its cross goes back to the push service with that message,
 * and the cards change when the subject emits again.
 */
import Color from 'color';
import { useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { useTranslation } from 'react-i18next';
import { Pressable, View, type ViewStyle } from 'react-native';
import { holdPresses } from '../../core/platform/holdPresses';
import { Button } from '../../design/button/Button';
import { useTheme } from '../../design/hooks/useTheme';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { Radius } from '../../design/tokens/tokens';
import {
  type BrowserMessage,
  browserMessages$,
  closeMessage,
  pressMessage,
} from '../../services/push/browserMessages.web';

/**
 * With five messages, two wait; when a shown one leaves the list, the fourth moves up.
 */
const MAX_SHOWN = 3;

const getStyles = (colors: ThemeColors) => ({
  cards: {
    position: 'absolute',
    top: 8,
    left: 8,
    right: 8,
    // The framework's modals lie at 9999.
    zIndex: 10_000,
    alignItems: 'center',
    gap: 8,
  } satisfies ViewStyle,
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    width: '100%',
    maxWidth: 480,
    borderWidth: 1,
    borderRadius: Radius.M,
    borderColor: colors['shade-heavy'],
    backgroundColor: colors['primary-backdrop'],
    boxShadow: `0px 6px 20px ${Color(colors['fixed-black']).alpha(0.35).string()}`,
  } satisfies ViewStyle,
  texts: {
    flex: 1,
    alignSelf: 'stretch',
    gap: 4,
    padding: 12,
    paddingRight: 0,
  } satisfies ViewStyle,
});

/**
 * Defined outside the component to keep one identity, since useSyncExternalStore subscribes anew
 * when it is given another function.
 */
const subscribe = (onChange: () => void) => {
  const subscription = browserMessages$.subscribe(onChange);
  return () => subscription.unsubscribe();
};

const MessageCard = ({ message }: { message: BrowserMessage }) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const answer = (handle: (message: BrowserMessage) => void) => () => {
    // The second click of a double click would meet the next card, or the screen below.
    holdPresses();
    handle(message);
  };
  return (
    <View style={styles.card} testID="message-card">
      <Pressable onPress={answer(pressMessage)} role="button" style={styles.texts}>
        <TextLabel fontWeight="Medium" numberOfLines={2} size="L">
          {message.title}
        </TextLabel>
        <TextLabel numberOfLines={4} size="M" textTheme="Secondary">
          {message.body}
        </TextLabel>
      </Pressable>
      <Button
        aria-label={t('accessibility:close')}
        leftIcon="faRegularXmark"
        onPress={answer(closeMessage)}
        padding={12}
      />
    </View>
  );
};

/** The pushed messages, above everything else: the browser's stand-in for a phone's banners. */
export const MessageCards = () => {
  const { styles } = useTheme(getStyles);
  // React compares snapshots by identity, so a change must arrive as a new array; a list altered
  // in place would not be drawn.
  const messages = useSyncExternalStore(subscribe, () => browserMessages$.value);
  // With box-none the container takes no presses itself, so the strip beside and between the cards
  // still reaches the screen below.
  return createPortal(
    <View aria-live="polite" pointerEvents="box-none" style={styles.cards}>
      {messages.slice(0, MAX_SHOWN).map(message => (
        <MessageCard key={message.key} message={message} />
      ))}
    </View>,
    document.body,
  );
};
