import { reloadAppAsync } from 'expo';
import { View } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { APIEnvironment } from '../../core/model/apiEnvironment';
import { appActionCreators } from '../../core/store/appSlice';
import { Segmented } from '../../design/choices/Segmented';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { getShownAPIEnvironment } from '../../services/environment';
import { AsyncStorageAPI } from '../../services/storage/AsyncStorageAPI';

interface EnvironmentSelectorProps {
  apiEnvironment: APIEnvironment;
  setAPIEnvironment: (environment: APIEnvironment) => void;
}

const LABEL = 'API Environment:';
const ITEMS = ['DEV', 'PROD'];
const segments = { width: 150, marginLeft: 8 };

/** Sends the app to other hosts. For developers: its texts are not translated. */
export const EnvironmentSelectorComponent = ({
  apiEnvironment,
  setAPIEnvironment,
}: EnvironmentSelectorProps) => {
  const select = async (index: number) => {
    const environment = index === 1 ? APIEnvironment.PROD : APIEnvironment.QA;
    setAPIEnvironment(environment);
    // The epic writes it as well, but tells nobody when that has ended.
    await AsyncStorageAPI.setAPIEnvironment(environment).catch(() => undefined);
    await reloadAppAsync();
  };
  return (
    <Flex horizontal justifyContent="center" width="Fill">
      <TextLabel size="M">{LABEL}</TextLabel>
      <View style={segments}>
        <Segmented
          items={ITEMS}
          label={LABEL}
          onSelect={index => void select(index)}
          selectedIndex={apiEnvironment === APIEnvironment.PROD ? 1 : 0}
        />
      </View>
    </Flex>
  );
};

const getViewModel = createSelector([getShownAPIEnvironment], apiEnvironment => ({
  apiEnvironment,
}));

export const EnvironmentSelector = connect(getViewModel, {
  setAPIEnvironment: appActionCreators.setAPIEnvironment,
})(EnvironmentSelectorComponent);
