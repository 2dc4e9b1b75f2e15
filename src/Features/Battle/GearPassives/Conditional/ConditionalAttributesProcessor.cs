/*
 * Applies a stat modifier to its unit according to configured data. On initialisation the
 * condition type picks one path: battle events add and remove modifiers, or a watched stat
 * triggers a comparison or a recount. Events and comparisons add through AddStatModifier, which
 * enforces the stack limit and diverts healing to ApplyHeal, while the recount replaces its own
 * modifier directly. The current stack count is read back from the target stat by Source, so the
 * processor keeps no counter itself.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>
/// A line of gear that is written in data alone: a modifier that comes and goes with events, holds while a comparison does, or grows
/// with a counter. It sleeps unless its enabling stat is above zero when the unit initialises.
/// </summary>
public sealed partial class ConditionalAttributesProcessor : GearProcessor
{
    /// <summary>
    /// Serves both as the tolerance for equality and as the smallest divisor that the relative
    /// condition accepts.
    /// </summary>
    const float Epsilon = 0.0001f;

    StatAttribute _enableCheckStatAttribute;
    StatAttributeModifierStatValue _statAttributeModifier = new();
    OverrideValueSourceStatAttribute _overrideValueSourceStat = new();
    ConditionData _condition = new();

    public ConditionalAttributesProcessor() { }

    public ConditionalAttributesProcessor(StatAttribute enableCheck, StatAttributeModifierStatValue modifier,
        OverrideValueSourceStatAttribute valueSource, ConditionData condition) =>
        (_enableCheckStatAttribute, _statAttributeModifier, _overrideValueSourceStat, _condition) =
            (enableCheck, modifier, valueSource, condition);

    /// <summary>Carries the amount that was just applied.</summary>
    public event Action<BigFloat> OnEventTriggered = delegate { };

    public StatAttribute TargetStat => _statAttributeModifier.StatAttribute;

    /// <summary>
    /// The enabling stat's id marks the modifiers added here, and counting and removal both go by
    /// it.
    /// </summary>
    string Source => _enableCheckStatAttribute.GetDefinitionId();

    int Stacks => Stats.GetStat(TargetStat).GetModifiersCountFromSource(Source);

    /// <summary>Only a percentage can be taken of another stat.</summary>
    public bool SupportsOverrideStatValue() => _statAttributeModifier.Type is StatModType.PercentAdd or StatModType.PercentMult;

    protected override void OnUnitInitialize()
    {
        // Checked only here, before anything is subscribed, so raising the enabling stat later
        // does not wake the processor by itself.
        if (Value(_enableCheckStatAttribute) <= 0) return;

        switch (_condition.ConditionType)
        {
            case ConditionData.EConditionType.Event:
                var events = new ConditionalStatAttributeEventHandler(Listen);
                // Reports on each apply event, even with an amount of zero when the stacks are
                // full; the comparison path reports only amounts other than zero.
                events.Subscribe(_condition.ApplyEventType, () => OnEventTriggered(AddStatModifier()));
                events.Subscribe(_condition.RemoveEventType, RemoveModifiers);
                break;
            case ConditionData.EConditionType.StatAttributeComparison:
                // What adds up has counted the saved value already, before the battle was left.
                Watch(OnComparisonConditionStatChanged, looksAtOnce: !_condition.IsAccumulative || Stats.Recall(Source) == 0);
                // Noted after Watch has been given the result of Recall. Noting first would make a
                // fresh start look like a resumed one and skip the first look.
                Stats.Note(Source, 1);
                break;
            case ConditionData.EConditionType.StatAttributeRelative:
                Watch(OnRelativeConditionStatChanged, looksAtOnce: true);
                break;
        }
    }

    /// <summary>
    /// A stat that is not configured reads as zero, so a condition without a threshold compares
    /// with zero.
    /// </summary>
    BigFloat Read(StatAttribute? attribute) => attribute == null ? 0 : _unit.GetStat(attribute);

    void Watch(Action onChanged, bool looksAtOnce)
    {
        // Without a watched stat the processor subscribes to nothing and stays idle.
        if (_condition.ConditionStatAttribute is not { } watched) return;

        Listen.StatChanged(Stats.GetStat(watched), _ => onChanged());
        // The subscription reports only changes, so a condition that is already met has to be
        // evaluated once here.
        if (looksAtOnce) onChanged();
    }

    void OnComparisonConditionStatChanged()
    {
        if (Holds())
        {
            if (AddStatModifier() is var amount && amount != 0) OnEventTriggered(amount);
        }
        else if (!_condition.IsAccumulative)
        {
            RemoveModifiers();
        }
    }

    bool Holds()
    {
        var (current, threshold) = (Read(_condition.ConditionStatAttribute), Read(_condition.ConditionValueAttribute));
        // With a compare stat of 200 and a multiplier stat of 30, the target is 60.
        var target = _condition.CompareWithStatAttribute
            ? Read(_condition.CompareStatAttribute) * Read(_condition.StatCompareValueMultiplierAttribute) / 100
            : threshold;
        return _condition.ConditionComparisonType switch
        {
            ConditionComparisonType.Equal => BigFloat.Abs(current - target) < Epsilon,
            ConditionComparisonType.Greater => current > target,
            ConditionComparisonType.Less => current < target,
            ConditionComparisonType.GreaterOrEqual => current >= target,
            ConditionComparisonType.LessOrEqual => current <= target,
            ConditionComparisonType.TriggerWithInterval => IsMultiple(MathF.Round((float)current), MathF.Round((float)threshold)),
            _ => false,
        };

        // An interval of 5 passes at 5 and 10, but not at 0 or 7. The interval check always uses
        // the rounded threshold, even when the other comparisons use a percentage.
        static bool IsMultiple(float count, float interval) => interval == 0 ? count == 0 : count >= interval && count % interval == 0;
    }

    void OnRelativeConditionStatChanged()
    {
        // Read before the old modifier goes, so that the cue plays only when the recount leaves
        // the stat higher than it was, not whenever a modifier is put back.
        var before = Read(TargetStat);
        RemoveModifiers();
        var (value, divisor) = (Read(_condition.ConditionStatAttribute), Read(_condition.ConditionValueAttribute));
        // Leaves the target without a modifier when the threshold is practically zero or does not
        // fit once.
        if (divisor < Epsilon || value < divisor) return;

        // A watched value of 37 with a threshold of 10 gives 3 stacks, or 2 if MaxStacks is 2.
        // They become one modifier with a multiplied amount, not several modifiers.
        var stacks = Math.Clamp((int)(value / divisor), 1, _condition.MaxStacks >= 1 ? _condition.MaxStacks : int.MaxValue);
        Stats.AddModifier(TargetStat, Read(_statAttributeModifier.StatValue) * stacks, _statAttributeModifier.Type, Source);
        if (Read(TargetStat) > before) Feedback.Play(GearCues.Of(TargetStat));
    }

    void RemoveModifiers()
    {
        if (Stacks > 0) Stats.RemoveAllModifiersFromSource(TargetStat, Source);
    }

    // Gives the amount that was applied, which is zero when there is no room for another.
    BigFloat AddStatModifier()
    {
        // A comparison that does not accumulate holds one modifier at most, whatever MaxStacks
        // says, so repeated changes while it holds add nothing.
        var isSingle = _condition is { ConditionType: ConditionData.EConditionType.StatAttributeComparison, IsAccumulative: false };
        if ((isSingle ? 1 : _condition.MaxStacks) is var most and >= 1 && Stacks >= most) return 0;

        // When a percentage is overridden, an amount of 10 with a source stat of 500 becomes a
        // flat 50.
        var (amount, type) = (Read(_statAttributeModifier.StatValue), _statAttributeModifier.Type);
        if (type == StatModType.ChangeBaseValue)
            (amount, type) = (BigFloat.Abs(amount - Read(TargetStat)), StatModType.Flat);
        else if (SupportsOverrideStatValue() && _overrideValueSourceStat.OverrideStatSourceValue)
            (amount, type) = (Read(_overrideValueSourceStat.StatAttribute) * amount / 100, StatModType.Flat);

        // A positive change to current health goes through the healing rules instead of being
        // added as it is. A percentage left at this point is a share of current health: 25 percent
        // of 40 heals 10.
        if (TargetStat == SA.CurrentHealth && amount > 0)
            return ApplyHeal(type == StatModType.Flat ? amount : Read(TargetStat) * amount / 100);

        // A share of a main stat counts on top of all others.
        if (type == StatModType.PercentAdd && (TargetStat == SA.Health || TargetStat == SA.Attack || TargetStat == SA.Defense))
            type = StatModType.PercentMult;
        Stats.AddModifier(TargetStat, amount, type, Source);
        // For a percentage modifier this is the percentage, not the resulting change of the stat.
        return amount;
    }

    BigFloat ApplyHeal(BigFloat rawHeal)
    {
        // The dead get neither a modifier nor a heal notice.
        if (Attackable.isDead) return 0;

        var healed = Attackable.GetEffectiveHealAmount(rawHeal);
        if (healed > 0) Stats.AddModifier(TargetStat, healed, StatModType.Flat, Source);
        // Sent even when nothing was healed, with the intended amount beside the effective one.
        // Callers get only the effective amount.
        Attackable.NotifyHealApplied(Attackable.GetIntendedHealAmount(rawHeal), healed);
        return healed;
    }
}
