import { createStackNavigator } from '@react-navigation/stack';

export const RootStack = createStackNavigator();
