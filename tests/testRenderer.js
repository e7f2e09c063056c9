/* A screen's modules are loaded when it is first shown, which can take seconds on a busy machine. */
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
