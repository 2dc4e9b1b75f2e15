/*
 * Names why a purchase failed; the names go to analytics as text.
 */
namespace Zarnok.IAP;

public enum ZarnokPurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    IAPValidationFailed,
    NotInitialized,
    Unknown,
}
