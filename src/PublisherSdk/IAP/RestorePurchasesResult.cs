/*
 * Tells how a restoration ended; success includes having found nothing to restore.
 */
namespace Zarnok.IAP;

public enum RestorePurchasesResult
{
    FailNotIphone,
    FailStoreNotInitialized,
    FailAppleStoreExtNotFound,
    FailRestorationProcess,
    SuccessRestorationProcess,
    IAPModuleNotInstalled,
}
