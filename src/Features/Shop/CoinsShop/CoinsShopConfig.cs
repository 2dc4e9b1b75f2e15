using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CoinsShop;

public sealed class CoinsShopConfig : Definition
{
    public List<CoinsShopItemConfig> Packs { get; init; } = [];
}

public sealed class CoinsShopItemConfig
{
    /// <summary>The name under which saves know the pack.</summary>
    public string PackId { get; init; } = "";

    public bool CanBeFree { get; init; }
    public long Coins { get; init; }

    /// <summary>Without one the pack costs what its coins are worth.</summary>
    public long DiamondsPrice { get; init; }

    public float Discount { get; init; }
}
