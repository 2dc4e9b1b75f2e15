/*
 * Keeps which cards are unlocked and merges two saves so that no unlock is lost.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.CardsUnlock;

public sealed class CardUnlockData
{
    public string DefinitionId = "";
    public bool Unlocked;
}

public sealed class CardUnlockDatas : BaseData
{
    public List<CardUnlockData> CardUpgrades = [];

    public override void MergeWith(BaseData data)
    {
        foreach (var other in ((CardUnlockDatas)data).CardUpgrades)
        {
            // A card is unlocked if either save has it so; cards known only to the other save are
            // added.
            if (Find(other.DefinitionId) is { } own) own.Unlocked |= other.Unlocked;
            else CardUpgrades.Add(other);
        }
    }

    public CardUnlockData? Find(string definitionId) => CardUpgrades.Find(card => card.DefinitionId == definitionId);
}
