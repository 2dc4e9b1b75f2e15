/*
 * Holds the events of a spin offer: paying, a result, a reroll and the reroll limit. SpinEvent
 * supplies the offer id and two reusable groups of values, which the subclasses append with With.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

public class SpinEvent(string eventName, Spin spin) : BaseEvent(eventName)
{
    public string Offer_Id => spin.id;

    protected Spin Spin => spin;
    /// <summary>
    /// Computed at each access, so it gives the count at the time GetParameters runs. The same goes
    /// for Prize.
    /// </summary>
    protected (string, object?) Count => ("spin_count_since_offer_opened", spin.RerollCount.AsText());

    /// <summary>
    /// Before a reward is obtained, the null interpolates to an empty name and the id falls back to
    /// an empty text.
    /// </summary>
    protected (string, object?)[] Prize =>
        [("feature_id", spin.id), ("reward_id", spin.RewardObtained?.hashId ?? ""), ("reward_name", $"{spin.RewardObtained}")];

    public override Dictionary<string, object> GetParameters() => EventParameters.Of(("offer_id", Offer_Id));
}

public sealed class RerollLimitReachedEvent(Spin spin) : SpinEvent("spin_limit_reached", spin)
{
    public override Dictionary<string, object> GetParameters() =>
        base.GetParameters().With(("max_spin_threshold", Spin.rerollLimit.AsText()));
}

public sealed class RerollSucceededEvent(Spin spin) : SpinEvent("spin_reroll", spin)
{
    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(Prize);
}

public sealed class SpinCompletedEvent(Spin spin) : SpinEvent("spin_roll_result", spin)
{
    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(Count).With(Prize);
}

public sealed class SpinPayClickedEvent(Spin spin) : SpinEvent("spin_pay_clicked", spin)
{
    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(Count).With(Prize);
}
