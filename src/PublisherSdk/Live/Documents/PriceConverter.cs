/*
 * Picks the class for a price record by its type, which must match exactly: FREE gives a
 * FreePrice. The base class then fills it, or reports an unknown type with its path.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public sealed class PriceConverter : JsonCreationConverter<IPrice>
{
    protected override IPrice GetTargetInstance(string type) => type switch
    {
        "IAP" => new RealCurrencyPrice(),
        "VIRTUAL_CURRENCY" => new VirtualCurrencyPrice(),
        "REWARD_VIDEO" => new RewardedVideoPrice(),
        "FREE" => new FreePrice(),
        _ => throw new NotSupportedException($"Price Type {type} unexpected."),
    };
}
