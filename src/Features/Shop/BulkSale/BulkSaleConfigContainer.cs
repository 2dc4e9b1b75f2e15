using Brimvale.Engine.Definitions;

namespace Brimvale.Features.BulkSale;

public sealed class BulkSaleConfigContainer : Definition
{
    /// <summary>The top completed chapter from which the jokers of an offer are multiplied.</summary>
    public int MaxChapterFtueForJokerRewards = 29;

    public int MultiplierRareJokerRewards = 4;
    public int MultiplierEpicJokerRewards = 4;
    public int MultiplierUniqueJokerRewards = 3;
}
