import type { KeyHandlerType } from '../engine/keyHandlerTypes';
import type { KeyRequestDTO } from '../engine/keyRequests';
import { createUlmDataKeyResource, getAPIRequestDTOKey } from '../engine/keyResources';

/** A resource that makes one request and bears the name of the field that answers it. */
export const createRequestResource = (handlerType: KeyHandlerType, request: KeyRequestDTO) =>
  createUlmDataKeyResource({
    key: getAPIRequestDTOKey(request),
    loader: { handlerType, data: [request] },
  });
