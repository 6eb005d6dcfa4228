import { useTranslation } from 'react-i18next';
import type { APIEnvironment } from '../../core/model/apiEnvironment';
import { getBareAppVersion, getBuildNumber } from '../../core/platform/device';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { BUILD_MODE, isProd } from '../../services/environment';

const version = getBareAppVersion();
const build = BUILD_MODE === 'dev' ? 'DEV' : getBuildNumber();

export const MenuFooter = ({ apiEnvironment }: { apiEnvironment: APIEnvironment }) => {
  const { t } = useTranslation();
  const parts = [
    version && t('menu:version', { version }),
    build && t('menu:build', { build }),
    !isProd && t('menu:env', { env: apiEnvironment }),
  ];
  return (
    <Flex padding={[8, 16, 16, 16]} width="Fill">
      <TextLabel size="XS" textAlign="Center" textTheme="Placeholder">
        {parts.filter(Boolean).join(' - ')}
      </TextLabel>
    </Flex>
  );
};
