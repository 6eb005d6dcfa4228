/*
 * Declares one resource for each fact about the last dividend. All of them name the dividend
 * amount as their input and differ in the tag to read from its metadata and in the handler type
 * for the value found there.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { createUlmDataKeyResource } from '../engine/keyResources';
import { DividendsKeysEnum } from '../keys/DividendsKeysEnum';
import { DividendDataKey } from './DividendDataKey';

/** The facts come along with the dividend's amount. */
const fact = (key: string, metaTag: string, handlerType: KeyHandlerType) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.META,
      data: [DividendsKeysEnum.DIV_AMT],
      options: { metaTag, handlerType },
    },
  });

/**
 * The tag does not always resemble the key: `DIV_LAST_DESCRIPTION` reads `type`.
 * `DIV_LAST_REPORTED_DIV_AMT` is likewise taken from the `reportedAmount` tag, not from the amount
 * itself.
 */
export const dividendKeyResources = () => [
  fact(DividendDataKey.DIV_LAST_EXDATE, 'exDate', KeyHandlerType.DATE),
  fact(DividendDataKey.DIV_LAST_PAYDATE, 'payDate', KeyHandlerType.DATE),
  fact(DividendDataKey.DIV_LAST_RECORDDATE, 'recordDate', KeyHandlerType.DATE),
  fact(DividendDataKey.DIV_LAST_ANNOUNCEDATE, 'announceDate', KeyHandlerType.DATE),
  fact(DividendDataKey.DIV_LAST_REPORTED_CURRENCY_CODE, 'reportedCurrency', KeyHandlerType.STRING),
  fact(DividendDataKey.DIV_LAST_REPORTED_DIV_AMT, 'reportedAmount', KeyHandlerType.NUMBER),
  fact(DividendDataKey.DIV_LAST_FREQUENCY, 'frequency', KeyHandlerType.STRING),
  fact(DividendDataKey.DIV_LAST_DESCRIPTION, 'type', KeyHandlerType.STRING),
  fact(DividendDataKey.DIV_LAST_SUPPLEMENTAL, 'supplemental', KeyHandlerType.STRING),
];
