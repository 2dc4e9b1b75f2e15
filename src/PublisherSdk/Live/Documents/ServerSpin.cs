/*
 * Turns a downloaded spin into a Spin: the values are copied over, ConvertToValidFormat completes
 * it, and a condition of its own is added last.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public sealed class ServerSpin : ServerFeature
{
    public List<int> probabilities = [];
    public List<Reward> rewards = [];
    public SpinType spinType;
    public IPrice? spinPrice;
    public IPrice? rerollPrice;
    public int rerollLimit;

    public override IFeature ToValidFormat(LiveContext context)
    {
        var spin = ConvertToValidFormat(new Spin(context)
        {
            probabilities = probabilities,
            rewards = rewards,
            spinType = spinType,
            spinPrice = spinPrice,
            rerollPrice = rerollPrice,
            rerollLimit = rerollLimit,
        });
        var dayLock = new SpinConditions(context, EntityType.Feature);
        // Subscribed before the condition is added, so the reroll count starts again whenever this
        // cooldown is over.
        dayLock.cooldownOver += spin.ResetRerollCount;
        spin.AddCondition(dayLock);
        return spin;
    }
}
