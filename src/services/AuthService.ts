import type { AxiosInstance } from 'axios';
import { isRecord } from '../core/checks';
import type {
  RemoveAccountPayload,
  SignInPayload,
  SignUpPayload,
  UpdateEmailPayload,
  UpdatePasswordPayload,
  UserProfile,
} from '../core/model/account';
import { getServiceUrl, Service } from './environment';
import { getFreshToken, TOKEN_REFRESH_PATH } from './getFreshToken';
import { apiRequest, apiRequestSecure } from './http';
import type { TokenPair } from './tokens';

export class AuthService {
  static serviceUrl: string;
  static requestAuth: AxiosInstance;
  static secureRequestAuth: AxiosInstance;

  static ENDPOINTS = {
    signIn: '/authentication/login',
    signUp: '/authentication/register',
    forgotPasswordRequest: '/users/profile/forgot-password/request',
    forgotPasswordVerify: '/users/profile/forgot-password/verify',
    forgotPasswordChange: '/users/profile/forgot-password/change',
    userProfile: '/users/profile',
    updateEmail: '/users/profile/update-email',
    updatePassword: '/users/profile/update-password',
    tokenRefreshV2: TOKEN_REFRESH_PATH,
    ssoLink: '/authentication/sso/saml/link',
    autoLogin: '/authentication/autologin',
  } as const;

  static init() {
    AuthService.serviceUrl = getServiceUrl(Service.AUTH);
    AuthService.requestAuth = apiRequest(AuthService.serviceUrl);
    AuthService.secureRequestAuth = apiRequestSecure(AuthService.serviceUrl);
  }

  static signIn(credentials: SignInPayload) {
    return AuthService.requestAuth.post<TokenPair>(AuthService.ENDPOINTS.signIn, credentials);
  }

  static signUp(registration: SignUpPayload) {
    return AuthService.requestAuth.post<TokenPair>(AuthService.ENDPOINTS.signUp, registration);
  }

  static forgotPasswordRequest(record: { email: string }) {
    return AuthService.requestAuth.post(AuthService.ENDPOINTS.forgotPasswordRequest, record);
  }

  static forgotPasswordVerify(record: { email: string; verificationCode: string }) {
    return AuthService.requestAuth.post(AuthService.ENDPOINTS.forgotPasswordVerify, record);
  }

  static forgotPasswordChange(record: {
    email: string;
    verificationCode: string;
    newPassword: string;
  }) {
    return AuthService.requestAuth.post(AuthService.ENDPOINTS.forgotPasswordChange, record);
  }

  static getUserProfile() {
    return AuthService.secureRequestAuth.get<UserProfile>(AuthService.ENDPOINTS.userProfile, {
      expects: isRecord,
    });
  }

  static updateUserProfile(changes: Partial<UserProfile>) {
    return AuthService.secureRequestAuth.put(AuthService.ENDPOINTS.userProfile, changes);
  }

  static updateUserEmail(record: UpdateEmailPayload) {
    return AuthService.secureRequestAuth.put(AuthService.ENDPOINTS.updateEmail, record);
  }

  static updateUserPassword(record: UpdatePasswordPayload) {
    return AuthService.secureRequestAuth.post(AuthService.ENDPOINTS.updatePassword, record);
  }

  static removeUserAccount(record: RemoveAccountPayload) {
    return AuthService.secureRequestAuth.delete(AuthService.ENDPOINTS.userProfile, {
      data: record,
    });
  }

  /** The app itself never calls this: its tokens are renewed in `getFreshToken.ts`. */
  static refreshToken(refreshToken: string) {
    return AuthService.requestAuth.post<TokenPair>(AuthService.ENDPOINTS.tokenRefreshV2, {
      refreshToken,
    });
  }

  /** Fails for an address without single sign-on. */
  static getSSOLink(email: string, originalUrl: string) {
    return AuthService.requestAuth.post<{ url?: string }>(AuthService.ENDPOINTS.ssoLink, {
      email,
      originalUrl,
      platform: 'mobile',
    });
  }

  /**
   * A link that opens a page of the web app with the user signed in. It holds the access token, so
   * keep it out of logs.
   */
  static async getWebAutoLoginLink(path: string) {
    const token = await getFreshToken();
    const jwt = token ? `jwt=${encodeURIComponent(token)}` : 'jwt';
    const address = `${AuthService.serviceUrl}${AuthService.ENDPOINTS.autoLogin}`;
    return `${address}?${jwt}&path=${encodeURIComponent(path)}`;
  }
}
