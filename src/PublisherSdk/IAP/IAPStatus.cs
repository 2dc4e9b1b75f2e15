/*
 * Describes how far the connection to the store has come and, after a failure, why; a change is a
 * new record, not an edit.
 */
namespace Zarnok.IAP;

public enum IAPInitializationState { NotInstalled, Disabled, NotInitialized, InitializationInProgress, InitializationFailed, Initialized }

/// <summary>
/// Reaches analytics by its member's name, so renaming one changes the reports.
/// </summary>
public enum ZarnokInitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
    IAPModuleNotInstalled,
    IAPModuleDisabled,
}

public sealed record IAPStatus(
    IAPInitializationState iapInitializationState, ZarnokInitializationFailureReason? initializationFailureReason = null, string error = "")
{
    public static readonly IAPStatus Disabled = new(IAPInitializationState.Disabled, ZarnokInitializationFailureReason.IAPModuleDisabled);
}
