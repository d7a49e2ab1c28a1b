/*
 * Starts a small app that shows 400 markets in a list, inside tabs inside a stack.
 * `phone_speed.bench.ts` bundles it as the reference for start times and waits until "market 3" is
 * visible, so the text of the rows must keep that form.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { FlatList, Text } from 'react-native';

class Market {
  constructor(
    public id: number,
    public price: number,
  ) {
    // Parameter properties are assigned before the constructor's body runs, so both fields already
    // exist here and become observable.
    makeAutoObservable(this);
  }
}

const markets = Array.from({ length: 400 }, (_, id) => new Market(id, 100 + id));

const Row = observer(({ market }: { market: Market }) => (
  <Text>
    market {market.id}: {market.price.toFixed(2)}
  </Text>
));
const Markets = () => <FlatList data={markets} renderItem={({ item }) => <Row market={item} />} />;

const Tab = createBottomTabNavigator();
const Home = () => (
  <Tab.Navigator>
    <Tab.Screen name="Markets" component={Markets} />
    <Tab.Screen name="Wallets" component={Markets} />
  </Tab.Navigator>
);

const Stack = createStackNavigator();
const App = () => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Home" component={Home} />
    </Stack.Navigator>
  </NavigationContainer>
);

registerRootComponent(App);
