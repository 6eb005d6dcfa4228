// No screen uses this yet.
import { LdeAlignment } from '../../../core/model/dataModel';
import { Format, IS_LOADING } from '../../../core/model/format';
import i18n from '../../../core/texts';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { BLOCK_MARGIN } from '../../../design/tokens/layout';
import type { OverviewData } from '../../security/securityAnalysisSlice';
import { NameCellView } from '../cells/NameCellView';
import { type CellValue, toCellValue } from '../cellValue';
import { createCustomTableView } from '../createTableView';
import { type CellLook, TEXT, valueCell } from '../layoutBuilders';
import { RowsDataProvider } from '../RowsDataProvider';
import { TableContainer } from '../table/TableContainer';

/** One entry of the service's list. */
interface ShareClass {
  identifier?: string | null;
  shareClass?: string | null;
  value?: number | null;
}

const IDENTIFIER = 'identifier';
const SHARE_CLASS = 'shareClass';
const SHARE_CLASS_VALUE = 'value';
const DATA_IDS = [IDENTIFIER, SHARE_CLASS, SHARE_CLASS_VALUE];

export const MFProfileRSCKeys = [CommonMetaKeysEnum.RELATIVE_IDS];

const LEFT_TEXT: CellLook = { ...TEXT, alignment: LdeAlignment.LEFT };

const TABLE_TEMPLATE_MF_PROFILE_TEMPLATE = {
  layout: {
    vBlocks: [
      {
        hBlocks: [
          valueCell(IDENTIFIER, LEFT_TEXT, 1.5),
          valueCell(
            SHARE_CLASS_VALUE,
            { format: Format.NUMBER, alignment: LdeAlignment.RIGHT },
            1.2,
          ),
        ],
      },
      { hBlocks: [valueCell(SHARE_CLASS, { ...LEFT_TEXT, type: NameCellView }, 1.5)] },
    ],
  },
};

const PLACEHOLDER: ShareClass = {};

const read = (record: ShareClass | undefined, dataId: string): CellValue => {
  if (!record || record === PLACEHOLDER) return IS_LOADING;
  if (dataId !== SHARE_CLASS) return toCellValue(record[dataId as keyof ShareClass]);
  return toCellValue(
    record.shareClass && i18n.t('overviewPage:share_class', { class: record.shareClass }),
  );
};

class MFProfileRSCDataProvider extends RowsDataProvider<ShareClass, OverviewData> {
  getData(dataId: string, rowIndex = 0) {
    return read(this.data[rowIndex], dataId);
  }

  updateData([row]: OverviewData) {
    const entry = row?.[CommonMetaKeysEnum.RELATIVE_IDS];
    const held = this.data;
    // An answer without a list takes no rows away, but it ends the loading.
    const isNone = entry !== undefined && held[0] === PLACEHOLDER;
    const records = (entry?.arr as readonly ShareClass[] | undefined) ?? (isNone ? [{}] : held);
    if (records === held) return;
    this.data = records;
    records.forEach((record, index) =>
      this.notifyRowChanges(DATA_IDS, read, [record, held[index]], index),
    );
  }
}

interface MFProfileRSCTemplateProps {
  numberOfRows?: number;
  dataProvider: MFProfileRSCDataProvider;
}

const container = { marginBottom: BLOCK_MARGIN };

const MFProfileRSCTemplate = (props: MFProfileRSCTemplateProps) => (
  <TableContainer
    {...props}
    containerStyle={container}
    layout={TABLE_TEMPLATE_MF_PROFILE_TEMPLATE.layout}
  />
);

export const UIMFProfileRSCTableView = createCustomTableView({
  Template: MFProfileRSCTemplate,
  keys: MFProfileRSCKeys,
  createProvider: () => new MFProfileRSCDataProvider([PLACEHOLDER]),
});
