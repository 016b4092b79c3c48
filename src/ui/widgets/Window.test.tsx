import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { _rootStore } from '@/core/stores/rootStore';
import { AlertHelperBox } from './AlertHelperBox';
import { BottomSheet } from './BottomSheet';
import { Tooltip } from './Tooltip';
import { OverAll } from './Window';

it('shows nothing over a restricted account but what says so', () => {
  render(
    <>
      <OverAll value={true}>
        <BottomSheet>
          <Text>On hold</Text>
        </BottomSheet>
      </OverAll>
      <AlertHelperBox title="Update" />
      <Tooltip isVisible onClose={() => {}} content={<Text>Recharge here</Text>}>
        <Text>Home</Text>
      </Tooltip>
    </>,
  );
  const shown = () => ['On hold', 'Update', 'Recharge here', 'Home'].filter((text) => screen.queryByText(text));
  act(() => _rootStore.setRestrictUserModalContent({}));
  expect(shown()).toEqual(['On hold', 'Home']);
  act(() => _rootStore.setRestrictUserModalContent(null));
  expect(shown()).toEqual(['On hold', 'Update', 'Recharge here', 'Home']);
});
