module.exports = function (api) {
  const isPhone = api.caller(
    (caller) => caller?.name === 'metro' && ['android', 'ios'].includes(caller.platform),
  );
  return {
    presets: ['babel-preset-expo'],
    // Without it the privacy classes of elements never reach the session replay, and typed text is recorded.
    plugins: isPhone && process.env.NODE_ENV !== 'test' ? ['@fullstory/react-native'] : [],
  };
};
