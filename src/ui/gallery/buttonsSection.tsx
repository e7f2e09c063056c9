/*
 * Shows the button components of the design system side by side in their states, with fixed titles
 * and handlers that do nothing. The variants of Button are generated from two nested lists, and
 * the rest are written out one by one. States with a prop of their own, such as loading and
 * disabled, are set directly. The pressed state has no prop here, so Held wraps a button and sends
 * it a key press once mounted.
 */
import { Fragment } from 'react';
import { colors } from '#/foundation/look/colors';
import type { GallerySection } from './GallerySection';
import { BorderedTextLink } from '../BorderedTextLink';
import { Button } from '../Button';
import { ButtonType } from '../ButtonType';
import { CustomButton } from '../CustomButton';
import { GiftCard } from '../icons/paymentMarks';
import { InlineTextButton } from '../InlineTextButton';
import { Held } from './Held';
import { Specimen } from './Specimen';

/**
 * The order in which these are mapped below is the order on the page.
 */
const { Saucy, SaucySecondary, Primary, Secondary } = ButtonType;
/**
 * Shared by all the examples, so that a press shows the button's own feedback and changes nothing
 * else.
 */
const idle = () => {};

export const buttonsSection: GallerySection = {
  name: 'Buttons',
  // Four types on two backgrounds give 8 specimens of four buttons, 32 in all. The order of the
  // buttons has to match the order of the states in the label. That label looks the type up in
  // ButtonType by its value, which yields the name for a numeric enum: Saucy on the dark
  // background reads "Saucy on dark: at rest, pressed, loading, disabled". Give each Held a single
  // button, because it presses only the first pressable it finds.
  Specimens: () => (
    <>
      {[Saucy, SaucySecondary, Primary, Secondary].map((buttonType) => (
        <Fragment key={buttonType}>
          {[false, true].map((onDark) => (
            <Specimen
              key={String(onDark)}
              name={`${ButtonType[buttonType]}${onDark ? ' on dark' : ''}: at rest, pressed, loading, disabled`}
              onDark={onDark}
            >
              <Button title="Checkout" buttonType={buttonType} onDark={onDark} onPress={idle} />
              <Held>
                <Button title="Checkout" buttonType={buttonType} onDark={onDark} onPress={idle} />
              </Held>
              <Button title="Checkout" buttonType={buttonType} onDark={onDark} onPress={idle} loading />
              <Button title="Checkout" buttonType={buttonType} onDark={onDark} onPress={idle} disabled />
            </Specimen>
          ))}
        </Fragment>
      ))}
      <Specimen name="Small height, and a long title">
        <Button title="Get Started" buttonType={Primary} onPress={idle} smallHeight />
        <Button title="Get Started" buttonType={Secondary} onPress={idle} smallHeight />
        <Button
          title="Continue to Checkout With the Items in Your Cart"
          buttonType={Primary}
          onPress={idle}
        />
      </Specimen>
      <Specimen name="CustomButton: its own size, 90 % wide, loading, pressed, disabled">
        <CustomButton buttonText="Redeem" onPress={idle} />
        <CustomButton buttonText="Save Changes" onPress={idle} width="90%" height={50} />
        <CustomButton buttonText="Save Changes" onPress={idle} width="90%" height={50} loading />
        <Held>
          <CustomButton buttonText="Redeem" onPress={idle} />
        </Held>
        <CustomButton buttonText="Redeem" onPress={idle} disabled />
      </Specimen>
      <Specimen name="CustomButton with a border, and pressed">
        <CustomButton
          buttonText="Add More Food"
          onPress={idle}
          color={colors.neutralUtility.white}
          textColor={colors.primary.red700}
          width={230}
          height={34}
          border
        />
        <Held>
          <CustomButton
            buttonText="Add More Food"
            onPress={idle}
            color={colors.neutralUtility.white}
            textColor={colors.primary.red700}
            width={230}
            height={34}
            border
          />
        </Held>
      </Specimen>
      <Specimen name="CustomButton, transparent with a border" onDark>
        <CustomButton buttonText="Not Now" onPress={idle} color="transparent" border />
      </Specimen>
      <Specimen name="InlineTextButton: small, large, pressed" inRow>
        <InlineTextButton title="Edit" onPress={idle} />
        <InlineTextButton title="See All" onPress={idle} large />
        <Held>
          <InlineTextButton title="Remove" onPress={idle} />
        </Held>
      </Specimen>
      <Specimen name="BorderedTextLink: plain, bold, with an icon, pressed">
        <BorderedTextLink text="Order History" onPress={idle} />
        <BorderedTextLink text="Edit Profile" onPress={idle} bold />
        <BorderedTextLink text="Gift Cards" onPress={idle} icon={<GiftCard />} />
        <Held>
          <BorderedTextLink text="Legal Information" onPress={idle} />
        </Held>
      </Specimen>
    </>
  ),
};
