using Brimvale.Common.Heroes;

namespace Brimvale.Common.DeckBuilding;

/// <summary>What is new in a hero's deck builder; nothing while deck building is off.</summary>
public interface IDeckBuildingNotificationsService
{
    /// <summary>The next node of the talent tree can be bought now.</summary>
    bool GetHavePerkNotification(IHeroServiceItem hero);

    /// <summary>True while a slot is open that the player has <b>not</b> been shown.</summary>
    bool GetHaveSeenUnlockedSlot(IHeroServiceItem hero);

    bool GetHaveUnseenCard(IHeroServiceItem hero);
}
