import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { Category } from '../../core/model/category';
import type { ULX } from '../../core/model/types';
import { navigateToSnapshot } from '../../core/navigation/navigator';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useKeyboard } from '../../design/hooks/useKeyboard';
import { TickerSearch, type TickerSearchHandle } from './TickerSearch';

const openSecurity = (tickerULX: ULX, name?: string, value?: string) =>
  navigateToSnapshot({ tickerULX, name, value });

export const Search = () => {
  const [text, setText] = useState('');
  const [category, setCategory] = useState<Category>();
  const list = useRef<TickerSearchHandle>(null);
  const { isKeyboardVisible } = useKeyboard();
  useScreenHeader(
    {
      theme: 'Primary',
      value: text,
      onChangeText: setText,
      onCancelPress: Keyboard.dismiss,
      onSubmitEditing: () => list.current?.goToFirstResult(),
    },
    [text],
  );
  return (
    <TickerSearch
      ref={list}
      category={category}
      onChangeCategory={setCategory}
      onTickerPress={openSecurity}
      searchString={text}
      withAutoSelect={isKeyboardVisible}
    />
  );
};
