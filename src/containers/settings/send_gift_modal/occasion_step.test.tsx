/*
 * Checks when choosing an occasion resets the gift card.
 */
import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { NEW_GIFT } from './gift_draft';
import { OccasionStep } from './occasion_step';

const occasions = [
  { event: 'BIRTHDAY', templates: ['cake.png', 'balloons.png'] },
  { event: 'GRADUATION', templates: ['hat.png', 'book.png'] },
];

test.each([
  ['keeps the gift card if the user selects the same occasion again', 'Birthday', []],
  ['removes the gift card of another occasion', 'Graduation', [[{ occasion: 1, template: '' }]]],
])('%s', (_, name, changes) => {
  const change = jest.fn();
  // The draft starts at occasion 0, Birthday, with a card already chosen.
  const gift = { ...NEW_GIFT, template: 'cake.png' };
  render(
    <NavigationContext value={{} as never}>
      <OccasionStep gift={gift} change={change} occasions={occasions} next={() => undefined} />
    </NavigationContext>,
  );
  // The closed dropdown shows "Birthday", so this press opens the list. Only then do the radio
  // buttons stand for occasions instead of cards.
  fireEvent.press(screen.getByText('Birthday'));
  fireEvent.press(screen.getByRole('radio', { name }));
  expect(change.mock.calls).toEqual(changes);
});
