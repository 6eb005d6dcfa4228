import blankBlock from '../design/block/BlankBlock.stories';
import block from '../design/block/Block.stories';
import blockFooter from '../design/block/BlockFooter.stories';
import blockHeader from '../design/block/BlockHeader.stories';
import button from '../design/button/Button.stories';
import carousel from '../design/carousel/Carousel.stories';
import radioItem from '../design/choices/RadioItem.stories';
import radioListModal from '../design/choices/RadioListModal.stories';
import radioListPreset from '../design/choices/RadioListPreset.stories';
import segmented from '../design/choices/Segmented.stories';
import switchStory from '../design/choices/Switch.stories';
import editableRow from '../design/editableRow/EditableRow.stories';
import topNavigation from '../design/header/TopNavigation.stories';
import icon from '../design/icon/Icon.stories';
import formInput from '../design/input/FormInput.stories';
import textInput from '../design/input/TextInput.stories';
import flex from '../design/layout/Flex.stories';
import progressBar from '../design/loaders/ProgressBar.stories';
import blankMessage from '../design/messages/BlankMessage.stories';
import modal from '../design/modal/Modal.stories';
import modalCard from '../design/modal/ModalCard.stories';
import buttonSelector from '../design/selectors/ButtonSelector.stories';
import buttonsSelector from '../design/selectors/ButtonsSelector.stories';
import checkboxItem from '../design/selectors/CheckboxItem.stories';
import checkmarkItem from '../design/selectors/CheckmarkItem.stories';
import item from '../design/selectors/Item.stories';
import tag from '../design/selectors/Tag.stories';
import buttonSettingsRow from '../design/settings/ButtonSettingsRow.stories';
import iconSettingsRow from '../design/settings/IconSettingsRow.stories';
import radioSettingsRow from '../design/settings/RadioSettingsRow.stories';
import segmentedSettingsRow from '../design/settings/SegmentedSettingsRow.stories';
import settingsRow from '../design/settings/SettingsRow.stories';
import settingsSection from '../design/settings/SettingsSection.stories';
import switchSettingsRow from '../design/settings/SwitchSettingsRow.stories';
import tagSettingsRow from '../design/settings/TagSettingsRow.stories';
import textInputSettingsRow from '../design/settings/TextInputSettingsRow.stories';
import textSettingsRow from '../design/settings/TextSettingsRow.stories';
import inputSlideUp from '../design/slideUp/InputSlideUp.stories';
import selectorListModal from '../design/slideUp/SelectorListModal.stories';
import tab from '../design/tabs/Tab.stories';
import tabs from '../design/tabs/Tabs.stories';
import tabsContainer from '../design/tabs/TabsContainer.stories';
import textLabel from '../design/text/TextLabel.stories';
import textSheet from '../design/text/TextSheet.stories';
import colors from '../design/theme/Colors.stories';
import toast from '../design/toast/Toast.stories';
import toastPopup from '../design/toast/ToastPopup.stories';
import detailViewCell from '../features/detail-view/cells/DetailViewCell.stories';
import detailViewHeaderCell from '../features/detail-view/cells/DetailViewHeaderCell.stories';
import newsList from '../features/news/lists/NewsList.stories';
import newsRow from '../features/news/lists/NewsRow.stories';
import tagList from '../features/news/lists/TagList.stories';
import changeIndicator from '../features/quotes/rows/ChangeIndicator.stories';
import securityList from '../features/quotes/rows/SecurityList.stories';
import securityMoversRow from '../features/quotes/rows/SecurityMoversRow.stories';
import securityRow from '../features/quotes/rows/SecurityRow.stories';
import securityRowView from '../features/quotes/rows/SecurityRowView.stories';
import flag from '../features/search/Flag.stories';
import quotebox from '../features/security/quote/Quotebox.stories';
import type { Story } from './stories';

/** Every story by its place in the catalogue. */
const STORIES: Readonly<Record<number, Story>> = {
  1: colors,
  2: flag,
  3: modal,
  4: securityRow,
  5: radioListPreset,
  6: inputSlideUp,
  7: radioListModal,
  8: selectorListModal,
  9: tabsContainer,
  10: toastPopup,
  11: changeIndicator,
  12: icon,
  13: modalCard,
  14: progressBar,
  15: tag,
  16: textLabel,
  17: toast,
  18: button,
  19: buttonSelector,
  20: buttonsSelector,
  21: formInput,
  22: item,
  23: checkboxItem,
  24: checkmarkItem,
  25: radioItem,
  26: segmented,
  27: switchStory,
  28: textInput,
  29: blankMessage,
  30: blockFooter,
  31: blockHeader,
  32: block,
  33: blankBlock,
  34: carousel,
  35: flex,
  36: detailViewCell,
  37: detailViewHeaderCell,
  38: editableRow,
  39: newsRow,
  40: newsList,
  41: securityMoversRow,
  42: securityRowView,
  43: securityList,
  44: settingsRow,
  45: buttonSettingsRow,
  46: iconSettingsRow,
  47: radioSettingsRow,
  48: segmentedSettingsRow,
  49: switchSettingsRow,
  50: tagSettingsRow,
  51: textInputSettingsRow,
  52: textSettingsRow,
  53: settingsSection,
  54: tagList,
  55: quotebox,
  56: tab,
  57: tabs,
  58: topNavigation,
  59: textSheet,
};

export interface ListedStory extends Story {
  /** Its place in the address: "base-tag". */
  id: string;
}

const toId = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** A second story of the same id gets "-2". */
const addIds = (stories: readonly Story[]): ListedStory[] => {
  const counts = new Map<string, number>();
  return stories.map(story => {
    const id = toId(`${story.title} ${story.name}`);
    const count = (counts.get(id) ?? 0) + 1;
    counts.set(id, count);
    return { ...story, id: count > 1 ? `${id}-${count}` : id };
  });
};

export const listedStories = addIds(Object.values(STORIES));

export const findStory = (id: string) => listedStories.find(story => story.id === toId(id));

/** The groups in the order of their first stories. */
export const storyGroups = [...new Set(listedStories.map(({ title }) => title))].map(title => ({
  title,
  stories: listedStories.filter(story => story.title === title),
}));
