using Brimvale.Common.Definitions;

namespace Brimvale.Common.CardUpgrades;

/// <summary>A card that has to be unlocked before it is offered.</summary>
public interface ICardsUnlockServiceItem : IDefinitionIdProvider
{
    bool GetUnlocked();
    void Unlock();
}
