import { Fragment, type ReactElement } from 'react';
import { Pressable, View } from 'react-native';
import { isRecord } from '../../../core/checks';
import { CellHOC } from '../cells/CellHOC';
import type { DataProvider } from '../DataProvider';
import { RowsDataProvider } from '../RowsDataProvider';
import type { TableLayoutBlock } from './tableLayout';
import type { TableListStyles } from './tableListStyles';

export interface TableListConfig<Row> {
  layout: TableLayoutBlock;
  dataProvider: DataProvider<unknown, never> | RowsDataProvider<Row, never>;
  /** In place of the provider's count. */
  numberOfRows?: number;
  /** Rows take no presses. */
  isLoading?: boolean;
  hasColumnHeaders?: boolean;
  onBlockPress?: (item: Row | undefined) => void;
}

let lastRowKey = 0;

/** Turns a layout into elements: once, or once for each record of a rows provider. */
export class TableListBuilder<Row> {
  private readonly rows?: RowsDataProvider<Row, never>;

  constructor(private readonly config: TableListConfig<Row> & { styles: TableListStyles }) {
    if (config.dataProvider instanceof RowsDataProvider) this.rows = config.dataProvider;
  }

  get rowCount() {
    return this.config.numberOfRows ?? this.rows?.getRowsCount() ?? 1;
  }

  /** Keyed by index: with keys made afresh, every cell would be mounted anew. */
  get renderedData() {
    return this.buildVirtualizedData().map((_, index) => (
      <Fragment key={index}>{this.renderRow(index)}</Fragment>
    ));
  }

  buildVirtualizedData() {
    return Array.from({ length: this.rowCount }, () => null);
  }

  keyExtractor = (_slot: unknown, index: number) => {
    const item = this.rows?.getRowItem(index);
    const key = isRecord(item) ? (item.id ?? item.dataId ?? item.key) : undefined;
    return typeof key === 'string' || typeof key === 'number' ? `${key}` : `row_${++lastRowKey}`;
  };

  renderRow(index: number) {
    const { rows } = this;
    const { layout, styles, isLoading, hasColumnHeaders, onBlockPress } = this.config;
    if (!rows) return this.renderBlocks(layout);
    const content = (
      <>
        {(hasColumnHeaders || index > 0) && <View style={styles.separator} />}
        <View style={styles.rowContent}>{this.renderBlocks(layout, index)}</View>
      </>
    );
    if (!onBlockPress) return <View style={styles.row}>{content}</View>;
    return (
      <Pressable
        disabled={isLoading}
        onPress={() => onBlockPress(rows.getRowItem(index))}
        role="button"
        style={({ pressed }) => (pressed ? styles.pressedRow : styles.row)}
      >
        {content}
      </Pressable>
    );
  }

  private renderBlocks(block: TableLayoutBlock, row?: number): ReactElement {
    if ('vBlocks' in block) return <View>{this.renderChildren(block.vBlocks, false, row)}</View>;
    if ('hBlocks' in block) {
      return (
        <View style={[this.config.styles.horizontalBlock, block.styleContainer]}>
          {this.renderChildren(block.hBlocks, true, row)}
        </View>
      );
    }
    // A cell stays with what it first observed, so another data id or row needs another cell.
    return (
      <CellHOC
        key={`${block.value.dataId}_${row}`}
        context={row}
        dataProvider={this.config.dataProvider}
        title={block.title}
        valueType={block.value}
        view={block.view}
      />
    );
  }

  private renderChildren(blocks: readonly TableLayoutBlock[], isHorizontal: boolean, row?: number) {
    return blocks.map((block, position) => (
      <View key={position} style={[{ flex: block.span }, isHorizontal && block.styleContainer]}>
        {this.renderBlocks(block, row)}
      </View>
    ));
  }
}
