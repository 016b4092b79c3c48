import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: patience });

// Answers may redraw the screen at any time, also between two steps of a test. This keeps React from warning of that.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
