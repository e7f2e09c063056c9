/* A screen's modules are read when it first shows, which takes seconds on a busy machine. */
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
