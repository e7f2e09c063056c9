import { useRoute } from '@react-navigation/native';
import type { Customer, CustomerAddress } from 'client-core';
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { deliveryAddressForm, type DeliveryAddressForm } from '#/foundation/forms/deliveryAddressForm';
import { statesHashInverted } from '#/foundation/forms/states';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import { useDisableBackGesture } from '#/navigation/useDisableBackGesture';
import { showToast } from '#/platform/toast';
import { AnimatedHeaderScreen } from '#/ui/AnimatedHeaderScreen';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { AddressFormField } from './AddressFormField';
import { DeleteAddressConfirmation } from './DeleteAddressConfirmation';
import { DeliveryInstructionsField } from './DeliveryInstructionsField';
import { FormCheckbox } from './FormCheckbox';
import { PickerSheet } from './PickerSheet';
import { StateField } from './StateField';
import { useDeliveryAddressForm } from './useDeliveryAddressForm';
import { useAwaitedCustomer } from '../useAwaitedCustomer';

const ids = testIds.deliveryAddressFormModal;
const { characterLimits, deleteButton, submitButton, title } = deliveryAddressForm;

const modeOf = ({ addressId }: CustomerAddress) => (addressId ? 'editDeliveryAddress' : 'addDeliveryAddress');

/** The form for completing, changing or deleting an address. */
export function DeliveryAddressFormScreen() {
  const { deliveryAddress } = useRoute<RouteOf<'DeliveryAddressForm'>>().params;
  const { customer, isAwaited } = useAwaitedCustomer();
  if (isAwaited) {
    return (
      <AnimatedHeaderScreen title={title[modeOf(deliveryAddress)]}>
        <CustomSpinner style={styles.spinner} />
      </AnimatedHeaderScreen>
    );
  }
  return <AddressForm deliveryAddress={deliveryAddress} customer={customer} />;
}

type AddressFormProps = { deliveryAddress: CustomerAddress; customer?: Customer };

function AddressForm({ deliveryAddress, customer }: AddressFormProps) {
  const { bottom } = useSafeAreaInsets();
  const content = useRef<ScrollView>(null);
  /** The vertical position of each field. */
  const [places, setPlaces] = useState<Partial<Record<string, number>>>({});
  const placeOf =
    (...names: (keyof DeliveryAddressForm)[]) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setPlaces((known) => ({ ...known, ...Object.fromEntries(names.map((name) => [name, layout.y])) }));
  const form = useDeliveryAddressForm(deliveryAddress, customer);
  const { control, setFocus, validate, isEditing, isSubmitting } = form;
  const shared = { control, validate };
  const [isChoosingState, setIsChoosingState] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const mode = modeOf(deliveryAddress);
  useDisableBackGesture(isSubmitting);

  return (
    <>
      <AnimatedHeaderScreen
        ref={content}
        title={title[mode]}
        isLoading={isSubmitting}
        testID={ids.scrollViewID}
        titleTestID={ids.title}
        containerStyles={styles.content}
        footer={
          <Button
            title={submitButton[mode]}
            buttonType={ButtonType.Primary}
            loading={isSubmitting}
            onPress={() =>
              form.submit((names) =>
                content.current?.scrollTo({ y: Math.min(...names.map((name) => places[name] ?? 0)) }),
              )
            }
            containerStyle={[styles.submit, { marginBottom: Math.max(bottom, spacing.spaceFour) }]}
            testID={ids.submitButton}
            accessibilityLabel={labels.deliveryAddressFormModal.submitButton}
            accessibilityHint={hints.deliveryAddressFormModal.submitButton}
          />
        }
      >
        <View style={styles.fields}>
          <AddressFormField
            {...shared}
            name="address1"
            tells="always"
            onLayout={placeOf('address1')}
            autoComplete="street-address"
            type="streetAddressLine1"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => setFocus('address2')}
          />
          <AddressFormField
            {...shared}
            name="address2"
            tells="left"
            onLayout={placeOf('address2')}
            autoComplete="postal-address-extended"
            type="streetAddressLine2"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => setFocus('city')}
          />
          <AddressFormField
            {...shared}
            name="city"
            tells="always"
            onLayout={placeOf('city')}
            autoComplete="postal-address-locality"
            type="addressCity"
            returnKeyType="next"
            onSubmitEditing={() => setIsChoosingState(true)}
          />
          <View onLayout={placeOf('state', 'postalCode')} style={styles.row}>
            <StateField control={control} onPress={() => setIsChoosingState(true)} />
            <AddressFormField
              {...shared}
              name="postalCode"
              tells="left"
              autoComplete="postal-code"
              type="postalCode"
              keyboardType="number-pad"
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => setFocus('deliveryInstructions')}
              containerStyle={styles.half}
            />
          </View>
          <DeliveryInstructionsField
            {...shared}
            onLayout={placeOf('deliveryInstructions')}
            onSubmitEditing={() => form.showsNickname && setFocus('name')}
          />
          <Boxes form={form} />
          {form.showsNickname && (
            <AddressFormField
              {...shared}
              name="name"
              tells="submitted"
              onLayout={placeOf('name')}
              autoComplete="off"
              maxLength={characterLimits.locationNickname}
              returnKeyType="done"
            />
          )}
          {isEditing ? (
            <InlineTextButton
              large
              title={deleteButton}
              onPress={() => setIsDeleting(true)}
              style={styles.delete}
              testID={ids.deleteButton}
              accessibilityLabel={labels.deliveryAddressFormModal.deleteButton}
              accessibilityHint={hints.deliveryAddressFormModal.deleteButton}
            />
          ) : (
            <View style={styles.end} />
          )}
        </View>
      </AnimatedHeaderScreen>
      <PickerSheet
        size={400}
        selectedState={statesHashInverted[deliveryAddress.state] ?? ''}
        isVisible={isChoosingState}
        setModalVisible={setIsChoosingState}
        onPress={(name) => {
          form.chooseState(name);
          setIsChoosingState(false);
        }}
      />
      <DeleteAddressConfirmation
        visible={isDeleting}
        loading={isSubmitting}
        disabled={isSubmitting}
        handlePrimaryPress={() => form.deleteAddress(setIsDeleting)}
        handleSecondaryPress={() => setIsDeleting(false)}
      />
    </>
  );
}

/** The checkboxes for saving the address and for making it the primary one. */
function Boxes({ form }: { form: ReturnType<typeof useDeliveryAddressForm> }) {
  const { isEditing, isPrimaryFixed, showsSaveBox, showsPrimaryBox } = form;
  if (!showsSaveBox) return null;
  return (
    <View style={styles.boxes}>
      <FormCheckbox
        title="Save Address"
        checked={form.isSaved}
        isFixed={isEditing}
        onPress={isEditing ? tellOfDeletion : form.toggleSaved}
        testID={ids.saveAddressCheckbox}
      />
      {showsPrimaryBox && (
        <FormCheckbox
          title="Make Primary"
          checked={form.isDefault}
          isFixed={isPrimaryFixed}
          disabled={isPrimaryFixed}
          onPress={form.toggleMakePrimaryCheckbox}
          testID={ids.makePrimaryCheckbox}
        />
      )}
    </View>
  );
}

const tellOfDeletion = () =>
  showToast({
    type: 'errorToast',
    text1: 'Trying to Delete This Address?',
    text2: 'If so, press the "Delete Address" button at the bottom of this form.',
  });

const styles = StyleSheet.create({
  spinner: { marginTop: spacing.spaceEight },
  content: { paddingBottom: spacing.spaceFive },
  fields: { paddingTop: spacing.spaceFour, paddingHorizontal: spacing.spaceFive },
  row: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  boxes: { marginTop: 10, marginBottom: 25 },
  delete: { alignSelf: 'center', marginVertical: spacing.spaceFour },
  end: { height: 64 },
  submit: { marginTop: spacing.spaceThree, marginHorizontal: spacing.spaceFive },
});
