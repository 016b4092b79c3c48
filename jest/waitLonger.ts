/*
 * Gives the asynchronous queries of Testing Library as much time as `patience` allows.
 */
import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: patience });
