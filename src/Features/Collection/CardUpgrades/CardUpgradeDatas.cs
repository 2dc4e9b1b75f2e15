using Brimvale.Common.Data;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradeData
{
    public string DefinitionId = "";
    public int Level;
    public int ShardsAmount;
}

public sealed class CardUpgradeDatas : BaseData
{
    public List<CardUpgradeData> CardUpgrades = [];

    /// <summary>The higher level wins and brings its shards. At equal levels the own shards stay.</summary>
    public override void MergeWith(BaseData data)
    {
        foreach (var other in (data as CardUpgradeDatas)?.CardUpgrades ?? [])
        {
            if (Find(other.DefinitionId) is not { } own) CardUpgrades.Add(other);
            else if (own.Level < other.Level) (own.Level, own.ShardsAmount) = (other.Level, other.ShardsAmount);
        }
    }

    public CardUpgradeData? Find(string definitionId) => CardUpgrades.Find(card => card.DefinitionId == definitionId);
}
