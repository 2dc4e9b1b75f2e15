namespace Brimvale.Common.CardUpgrades;

/// <summary>Whether a card's next level can be paid now. Always no until the chapter that teaches upgrades is won.</summary>
public interface ICardUpgradeNotificationsService
{
    /// <summary>The answers may have changed; raised once a frame at most.</summary>
    event Action? OnUpgradeAvailabilityChanged;

    bool HasCanUpgradeNotification();
    bool HasCanUpgradeCurrentHeroCardsNotification();
}
