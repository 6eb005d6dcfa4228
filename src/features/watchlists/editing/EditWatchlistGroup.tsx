/*
 * Asks for the title of a group in a small sheet, and adds a new group if the route names none.
 * The component holds the typed title and the view draws it. Both ways out, the button and the
 * dismissal, end in `leave`, which closes the sheet and then sends one request at most. They
 * differ in what they do with an empty or a default title.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { TextInput } from '../../../design/input/TextInput';
import { Flex } from '../../../design/layout/Flex';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { useCloseSheet } from '../../../design/slideUp/useCloseSheet';
import type { TableGroupSection } from '../../../services/watchlists';
import { watchlistsActionCreators } from '../watchlistsSlice';

export interface EditWatchlistGroupParams {
  /** Absent for a new group. */
  watchlistGroup?: Pick<TableGroupSection, 'key' | 'title'>;
}

interface Values {
  title: string;
}

interface EditWatchlistGroupViewProps extends EditWatchlistGroupParams {
  values: Values;
  /**
   * Takes the field first, so that the view can give an input its own handler.
   */
  setValue: (field: keyof Values) => (value: string) => void;
  onDismiss: () => void;
  onSave: () => void;
}

const EditWatchlistGroupView = ({
  watchlistGroup,
  values,
  setValue,
  onDismiss,
  onSave,
}: EditWatchlistGroupViewProps) => {
  const { t } = useTranslation();
  const title = t(watchlistGroup ? 'watchlists:edit_group' : 'watchlists:new_group');
  return (
    <SlideUp onBackdropPress={onDismiss}>
      <SlideUpHeader buttonLabel={t('common:done')} onPressHeaderButton={onSave} title={title} />
      <Flex alignItems="stretch" padding={[0, 16, 16, 16]} width="Fill">
        <TextInput
          inputProps={{
            'aria-label': title,
            autoFocus: true,
            // An empty title keeps the editor open, and so the keyboard too.
            blurOnSubmit: false,
            onChangeText: setValue('title'),
            onSubmitEditing: onSave,
            returnKeyType: 'done',
            value: values.title,
          }}
          size="M"
        />
      </Flex>
    </SlideUp>
  );
};

/** Gives a group of the current watchlist a new title, or adds one. */
export const EditWatchlistGroup = () => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const close = useCloseSheet();
  // The params may be missing altogether, which also means a new group.
  const { params } = useRoute<RouteProp<Record<string, EditWatchlistGroupParams | undefined>>>();
  const watchlistGroup = params?.watchlistGroup;
  const defaultTitle = t('watchlists:new_group_default_title');
  // An existing group with an empty title starts with the default one too, because `||` passes
  // over an empty string.
  const [values, setValues] = useState<Values>({ title: watchlistGroup?.title || defaultTitle });
  const { title } = values;

  const leave = (saves: boolean) => {
    // Another device may have given the group a new title meanwhile.
    const isUntouched = title === watchlistGroup?.title;
    // `close` stands first so that the sheet closes even if nothing is to be saved. It also stops
    // a second press while the sheet slides out, which would otherwise add the group twice. A new
    // group has no old title and so is not taken for untouched.
    if (!close() || !saves || isUntouched) return;
    const change = { groupTitle: title, needsToRefresh: true };
    dispatch(
      watchlistGroup
        ? watchlistsActionCreators.getEditWatchlistGroupTitleRequest({
            groupId: watchlistGroup.key,
            ...change,
          })
        : watchlistsActionCreators.getAddWatchlistGroupRequest(change),
    );
  };

  // Done keeps the sheet open on an empty title, while a dismissal closes it without saving. A new
  // group that still has the default title is added by Done but not by a dismissal. An existing
  // group may be given that very title either way.
  return (
    <EditWatchlistGroupView
      onDismiss={() => leave(!!title && (!!watchlistGroup || title !== defaultTitle))}
      onSave={() => title && leave(true)}
      setValue={field => value => setValues(current => ({ ...current, [field]: value }))}
      values={values}
      watchlistGroup={watchlistGroup}
    />
  );
};
