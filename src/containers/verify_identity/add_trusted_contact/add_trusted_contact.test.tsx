/*
 * Checks two behaviours of the trusted contact form through the rendered screen: how it shows an
 * unknown relationship, and when the error of the email address appears and goes away.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { UserTrustedContact } from '@/api/records/trusted_contacts';
import { openScreen } from '../../../../test/open_screen';
import { AddTrustedContact } from './add_trusted_contact';

const app = openScreen({ as: 'olivia' });

/**
 * The email address lacks a top-level domain, so it counts as filled in but fails validation. The
 * second test depends on that.
 */
const ANN = {
  firstName: 'Ann',
  lastName: 'Li',
  email: 'ann@example',
  phoneNumber: '416 555 0134',
  relationship: 'FRIEND',
} as UserTrustedContact;

test("asks for a trusted contact's relationship to the user if the app doesn't know the stored value", () => {
  app.show(<AddTrustedContact />, { contact: { ...ANN, relationship: 'BEST_FRIEND' as never } });
  screen.getByText('Select');
});

test("hides the error of a trusted contact's email address as soon as the user corrects the address", () => {
  app.show(<AddTrustedContact />, { contact: ANN });
  const next = () => fireEvent.press(screen.getByText('Next'));
  next();
  screen.getByText('Should be a valid email');
  // There is no blur or focus event here. The error goes away because it is derived from the
  // current text on each render, which also enables the 'Next' button again.
  fireEvent.changeText(screen.getByLabelText('Email Address'), 'ann@example.com');
  expect(screen.queryByText('Should be a valid email')).toBeNull();
  next();
  expect(screen.getByLabelText('Street')).toBeTruthy();
});
