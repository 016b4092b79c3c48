import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: patience });

// Turns off React's warning about updates outside of `act`: in these tests, an answer may update a screen at any time.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
