require('@testing-library/react-native').configure({ asyncUtilTimeout: 20_000 });
