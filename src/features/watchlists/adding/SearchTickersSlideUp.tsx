/*
 * Shows a search sheet whose taps go straight to the store as watchlist requests. The text and the
 * category are kept here and handed to TickerSearch, which calls back to add or remove.
 * useUpdatedToast follows whether the sheet is visible and hears of each change before its request
 * is sent.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Category } from '../../../core/model/category';
import type { ULX } from '../../../core/model/types';
import { InputSlideUp } from '../../../design/slideUp/InputSlideUp';
import { TickerSearch } from '../../search/TickerSearch';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { useUpdatedToast } from './useUpdatedToast';

const { getAddWatchlistTickerRequest, getDeleteWatchlistTickerRequest } = watchlistsActionCreators;

interface SearchTickersSlideUpProps {
  /** The key of the section that added securities go to. */
  groupId: string;
  isVisible: boolean;
  /** Every way of closing, "Done" too. */
  onCancel: () => void;
}

/** Adds securities to the current watchlist and removes them. Each tap is saved at once. */
export const SearchTickersSlideUp = ({
  groupId,
  isVisible,
  onCancel,
}: SearchTickersSlideUpProps) => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [text, setText] = useState('');
  const [category, setCategory] = useState<Category>();
  // The component stays mounted while hidden, so the last search is cleared here for the next
  // opening. Setting state while rendering makes React render again at once; the test for text or
  // category is false by then, which stops the loop.
  if (!isVisible && (text || category)) {
    setText('');
    setCategory(undefined);
  }

  const noteChange = useUpdatedToast(isVisible);
  const add = (ULX: ULX) => {
    noteChange();
    // Here `groupId` is a section of the current watchlist, while in the star's request it is the
    // id of a watchlist.
    dispatch(getAddWatchlistTickerRequest({ ULX, groupId, needsToRefresh: false }));
  };
  const remove = (ULX: ULX) => {
    noteChange();
    // A removal takes a list of securities and names no section.
    dispatch(getDeleteWatchlistTickerRequest({ ULXs: [ULX] }));
  };
  const close = () => {
    // The input takes the focus when it opens, so the keyboard has to be put away along with the
    // sheet.
    Keyboard.dismiss();
    onCancel();
  };

  return (
    <InputSlideUp
      inputConfig={{
        autoCapitalize: 'none',
        autoCorrect: false,
        autoFocus: true,
        onChangeText: setText,
        placeholder: t('watchlists:add_tickers_input_placeholder'),
        selectTextOnFocus: true,
        value: text,
      }}
      isVisible={isVisible}
      onCancel={close}
      onDonePress={close}
    >
      <TickerSearch
        category={category}
        onAdd={add}
        onChangeCategory={setCategory}
        onRemove={remove}
        searchString={text}
      />
    </InputSlideUp>
  );
};
