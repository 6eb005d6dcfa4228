import type { AxiosInstance } from 'axios';
import { isRecordList } from '../core/checks';
import type { ULX } from '../core/model/types';
import { getServiceUrl, Service } from './environment';
import { apiRequestSecure } from './http';
import {
  getBodyForMYWUpdate,
  splitGroups,
  transformWatchlistContainerDTO,
  type Watchlist,
  type WatchlistContainerDTO,
  type WatchlistStructureItem,
} from './watchlists';

const toWatchlist = ({ data }: { data: WatchlistContainerDTO }) =>
  transformWatchlistContainerDTO(data);

const updateWatchlist = async (watchlist: Watchlist) =>
  toWatchlist(
    await UDMService.secureRequest.put<WatchlistContainerDTO>(
      `${UDMService.ENDPOINTS.watchlists}/${watchlist.id}`,
      getBodyForMYWUpdate(watchlist),
    ),
  );

/** The user's own data: settings, watchlists, feedback. */
export class UDMService {
  static secureRequest: AxiosInstance;

  static ENDPOINTS = {
    userSettings: '/users/settings',
    watchlists: '/users/watchlists',
    watchlistsStructure: '/users/watchlists/structure',
    watchlistsStructureWithULX: '/users/watchlists/v2/structure',
    cannyBoards: '/users/feedback/boards',
    cannyFeedback: '/users/feedback',
    shareToken: '/users/utils/share',
  } as const;

  static init() {
    UDMService.secureRequest = apiRequestSecure(getServiceUrl(Service.API));
  }

  static resetUserSetting() {
    return UDMService.secureRequest.delete(UDMService.ENDPOINTS.userSettings);
  }

  static getWatchlistsStructure() {
    return UDMService.secureRequest.get<WatchlistStructureItem[]>(
      UDMService.ENDPOINTS.watchlistsStructure,
      { expects: isRecordList },
    );
  }

  static updateWatchlistsStructure(structure: { structure: string[] }) {
    return UDMService.secureRequest.put(UDMService.ENDPOINTS.watchlistsStructure, structure);
  }

  static getWatchListsStructureWithULX(ulx: ULX) {
    return UDMService.secureRequest.get<(WatchlistStructureItem & { isULXIncluded: boolean })[]>(
      UDMService.ENDPOINTS.watchlistsStructureWithULX,
      { params: { ulx }, expects: isRecordList },
    );
  }

  static async getWatchListById(id: string) {
    const path = `${UDMService.ENDPOINTS.watchlists}/${id}`;
    return toWatchlist(await UDMService.secureRequest.get<WatchlistContainerDTO>(path));
  }

  static async addNewWatchlist({ title, ULXs, groups }: Watchlist) {
    return toWatchlist(
      await UDMService.secureRequest.post<WatchlistContainerDTO>(UDMService.ENDPOINTS.watchlists, {
        title,
        ULXs,
        ...splitGroups(groups),
        isPublic: false,
      }),
    );
  }

  static async updateWatchlistTitle({ title, id }: { title: string; id: string }) {
    const path = `${UDMService.ENDPOINTS.watchlists}/${id}`;
    return toWatchlist(
      await UDMService.secureRequest.patch<WatchlistContainerDTO>(path, { title }),
    );
  }

  static deleteWatchlist(id: string) {
    return UDMService.secureRequest.delete(`${UDMService.ENDPOINTS.watchlists}/${id}`);
  }

  /** Stores the whole watchlist. Each kind of change has a name of its own for the same call. */
  static updateWatchlist = updateWatchlist;
  static updateWatchlistAddGroup = updateWatchlist;
  static updateWatchlistEditGroup = updateWatchlist;
  static updateWatchlistSectionOrder = updateWatchlist;
  static updateWatchlistDeleteGroup = updateWatchlist;
  static updateWatchlistCollapsedGroup = updateWatchlist;
  static updateWatchlistAddTicker = updateWatchlist;
  static updateWatchlistDeleteTicker = updateWatchlist;
  static updateWatchlistTickerOrder = updateWatchlist;

  static cannyBoards<T = unknown>() {
    return UDMService.secureRequest.get<T[]>(UDMService.ENDPOINTS.cannyBoards, {
      expects: isRecordList,
    });
  }

  /** `boardId`, `title`, `description` and one part named `photos` for each photo. */
  static cannyFeedback(form: FormData) {
    // Without this header the form would be turned into JSON. The system adds the boundary.
    const headers = { 'Content-Type': 'multipart/form-data' };
    return UDMService.secureRequest.post(UDMService.ENDPOINTS.cannyFeedback, form, { headers });
  }

  static shareToken(token: string) {
    return UDMService.secureRequest.get(UDMService.ENDPOINTS.shareToken, { params: { token } });
  }
}
