/*
 * Builds an Offer from the downloaded reward and price, then passes it through
 * ConvertToValidFormat.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public sealed class ServerOffer : ServerFeature
{
    public Reward? reward;
    public IPrice? price;

    public override IFeature ToValidFormat(LiveContext context) =>
        ConvertToValidFormat(new Offer(context) { reward = reward, price = price });
}
