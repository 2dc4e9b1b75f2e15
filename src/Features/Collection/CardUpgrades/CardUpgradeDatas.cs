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

    /// <summary>The higher level brings its shards. They buy nothing but levels, so at equal levels the larger amount stays.</summary>
    public override void MergeWith(BaseData data)
    {
        foreach (var other in (data as CardUpgradeDatas)?.CardUpgrades ?? [])
        {
            if (Find(other.DefinitionId) is not { } own) CardUpgrades.Add(other);
            else if (own.Level < other.Level) (own.Level, own.ShardsAmount) = (other.Level, other.ShardsAmount);
            else if (own.Level == other.Level) own.ShardsAmount = Math.Max(own.ShardsAmount, other.ShardsAmount);
        }
    }

    public CardUpgradeData? Find(string definitionId) => CardUpgrades.Find(card => card.DefinitionId == definitionId);
}
