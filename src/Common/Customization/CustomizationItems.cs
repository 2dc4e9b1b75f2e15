using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Customization;

/// <summary>A cosmetic, and what the player has of it.</summary>
public interface ICustomizationItem
{
    /// <summary>Like the next, also raised after a merge of saves.</summary>
    event Action? OnUnlockedChanged;

    event Action? OnIsNewChanged;

    ICustomizationDefinition BaseDefinition { get; }
    int DisplayOrder { get; }
    bool IsUnlocked { get; }

    /// <summary>Won, and not looked at since. What everybody has from the start is never new.</summary>
    bool IsNew { get; }

    ICostInfo? DiamondsUnlockCost { get; }
    ICostInfo? IAPUnlockCost { get; }

    /// <summary>A locked item stays unseen, so that it is new when it is won.</summary>
    void SetIsNew(bool isNew);

    void TryUnlockForDiamonds(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType);

    /// <param name="shown">The display from which it is bought.</param>
    void TryUnlockForIAP(Action<PurchaseResult>? callback, OfferAnalyticsData shown);

    /// <summary>Only for an item of the store.</summary>
    OfferAnalyticsData GetOfferDataForIAPPlacement(EAnalyticsPlacementType placementType);
}

public interface IPlayerAvatarItem : ICustomizationItem
{
    IPlayerAvatarDefinition Definition { get; }
}

public interface IPlayerFrameItem : ICustomizationItem
{
    IPlayerFrameDefinition Definition { get; }
}

public interface IBallsSkinItem : ICustomizationItem
{
    IBallsSkinDefinition Definition { get; }
}
