using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>
/// Fires on every X-th event of one kind. Each modifier of the counter stat is the counter of one card, so copies of a card count
/// on their own, and the counts are saved with the unit's stats.
/// </summary>
public abstract class EveryXPassive : EventDrivenUnitPassive
{
    /// <summary>The stat that gives X.</summary>
    protected StatAttribute? _rateStat;

    /// <summary>The stat whose modifiers are the counters.</summary>
    protected StatAttribute? _countersStat;

    bool _isApplyingEffect;

    int Rate => _rateStat == null ? 0 : _unit.GetRoundedStat(_rateStat);

    // A copy, because an effect may add to them.
    StatModifier[] Counters => [.. _unit.GetStatModifiers(_countersStat)];

    protected override void OnUnitInitialize()
    {
        _inGameEventsContainer.OnSkillCardPicked += OnSkillCardPicked;
        if (Rate < 1) return;

        foreach (var counter in Counters) ShowCounter(counter);
    }

    protected override void TryUnsubscribe() => _inGameEventsContainer.OnSkillCardPicked -= OnSkillCardPicked;

    /// <summary>Gives a card's new counter its first value, and may fire at once.</summary>
    protected abstract void StartCounter(StatModifier counter, int rate);

    /// <summary>Runs in place of counting while X is zero.</summary>
    protected virtual void TryReset()
    {
    }

    /// <summary>Counts one event, and runs the effect once for every counter that is full.</summary>
    protected void TryIncrementAndTriggerCounters(Action effect)
    {
        var rate = Rate;
        if (rate == 0)
        {
            TryReset();
            return;
        }

        foreach (var counter in Counters)
        {
            var count = (int)BigFloat.RoundToInt(counter.Value);
            var isFull = count != 0 && count % rate == 0;
            ShowCounter(counter);
            counter.Value = isFull ? 1 : count + 1;
            counter.IgnoreCollapsing = true;
            if (!isFull) continue;

            TryTriggerEffect(effect);
            _battleDeckVFXService.Trigger(counter.SourceID ?? "");
        }
    }

    /// <summary>Runs the effect, unless this event was caused by it.</summary>
    protected void TryTriggerEffect(Action effect)
    {
        if (_isApplyingEffect) return;

        _isApplyingEffect = true;
        effect();
        _isApplyingEffect = false;
    }

    protected void StartNewCounters()
    {
        if (_isApplyingEffect) return;

        // A counter is known by the flag that keeps it from collapsing, so a card may add it before or after this passive.
        foreach (var counter in Counters)
        {
            if (counter.IgnoreCollapsing) continue;

            counter.IgnoreCollapsing = true;
            if (Rate != 0 || _rateStat == null) StartCounter(counter, Rate);
        }
    }

    protected void ShowCounter(StatModifier counter) =>
        _battleDeckVFXService.UpdateCounter(counter.SourceID ?? "", (int)BigFloat.RoundToInt(counter.Value), Rate);

    void OnSkillCardPicked(ISkillCardDefinition card) => StartNewCounters();
}
