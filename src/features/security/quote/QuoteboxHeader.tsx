import { useGoBack } from '../../../design/header/ScreenHeader';
import { Quotebox, type QuoteboxProps } from './Quotebox';

/** The quote box as the header of a screen, with that screen's way back. */
export const QuoteboxHeader = (props: QuoteboxProps) => (
  <Quotebox {...props} onBackPress={useGoBack(props)} />
);
