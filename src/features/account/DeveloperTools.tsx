import { showAlert } from '../../core/platform/showAlert';
import { SettingsRow } from '../../design/settings/SettingsRow';
import { SettingsSection } from '../../design/settings/SettingsSection';
import { makeExpiredToken, replaceToken, tokens } from '../../services/tokens';

interface TokenTool {
  label: string;
  /** The pair to store in place of the present one. */
  spoil: (access: string, refresh: string) => [string, string];
  alert: string;
}

const TOOLS: readonly TokenTool[] = [
  {
    label: '[DEV] Invalidate access token',
    spoil: (access, refresh) => [makeExpiredToken(access), refresh],
    alert: 'Access token invalidated',
  },
  {
    label: '[DEV] Invalidate refresh token',
    spoil: (access, refresh) => [makeExpiredToken(access), makeExpiredToken(refresh)],
    alert: 'Access and refresh tokens invalidated',
  },
  {
    label: '[DEV] Clear refresh token',
    spoil: access => [access, ''],
    alert: 'Refresh token cleared',
  },
];

// Not `saveToken`: that begins a new log-in, and a call under way would lose its token.
const run = ({ spoil, alert }: TokenTool) =>
  replaceToken(...spoil(tokens.accessToken ?? '', tokens.refreshToken ?? '')).then(
    () => showAlert(alert),
    () => console.warn('The device has not stored the changed tokens.'),
  );

/** Lets developers see what the next call does with a spoilt pair of tokens. */
export const DeveloperTools = () => (
  <SettingsSection>
    {TOOLS.map(tool => (
      <SettingsRow key={tool.label} label={tool.label} onPress={() => void run(tool)} />
    ))}
  </SettingsSection>
);
