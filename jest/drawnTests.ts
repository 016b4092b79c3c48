import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: patience });

// An answer redraws what is on the screen whenever it comes, also between two steps of a test.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
