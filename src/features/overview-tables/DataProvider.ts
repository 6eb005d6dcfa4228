import type { CellValue } from './cellValue';

interface Observer {
  dataId: string;
  /** The row's index in a table of rows. */
  context?: number;
  callback: (value: CellValue) => void;
}

/**
 * The source of one table's values. A cell reads its value once and is then told of its changes,
 * so that a quote draws only the cells that it changes.
 */
export abstract class DataProvider<Data = unknown, Update = Data> {
  /** One for each cell that is shown. */
  _observers: Observer[] = [];

  constructor(public data: Data) {}

  abstract getData(dataId: string, context?: number): CellValue;

  /** Notifies the values that differ from those held, and holds the new ones. */
  abstract updateData(update: Update): void;

  /** Replaces an earlier observer of the same data id and context. */
  observe(dataId: string, callback: Observer['callback'], context?: number) {
    this.cancelObserve(dataId, context);
    this._observers.push({ dataId, context, callback });
  }

  cancelObserve(dataId: string, context?: number) {
    const observer = this.findObserver(dataId, context);
    if (observer) this._observers.splice(this._observers.indexOf(observer), 1);
  }

  notifyDataChanged(dataId: string, value: CellValue, context?: number) {
    this.findObserver(dataId, context)?.callback(value);
  }

  private findObserver(dataId: string, context?: number) {
    return this._observers.find(entry => entry.dataId === dataId && entry.context === context);
  }
}
