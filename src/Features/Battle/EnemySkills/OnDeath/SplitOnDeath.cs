using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// A fallen unit breaks into parts that share its health and attack. SplitUnitToParts (the generations), SplitUnitPartsAmount and
/// SplitUnitPercentageGain are its parameters or else the unit's stats. Its template sets the turn order OnUnitDeath.
/// </summary>
public sealed class SplitOnDeath : UnitPassiveActionBehaviour
{
    const float LongestDeathWait = 2;
    const float CopyScale = 0.82f;
    const float Radius = 0.7f;

    /// <summary>What the parts are; without it and without a template they are smaller copies of the unit.</summary>
    UnitDefinition? _degradationUnitDefinition;

    Template? _partTemplate;

    LevelBounds _levelBounds;

    // Handed down to the parts, because they get the same parameters as their parent and would split for ever.
    int? _generationsLeft;

    int Generations => _generationsLeft ?? SkillRules.Count(Number(SA.SplitUnitToParts));

    void Construct(LevelBounds levelBounds) => _levelBounds = levelBounds;

    public override bool CanUse() => Generations > 0 && (TryGetModifier(SA.SplitUnitToParts, out _) || base.CanUse());

    public override IEnumerator OnPassiveActionCoroutine()
    {
        if (Generations < 1) yield break;

        var deadline = Clock.Time + LongestDeathWait;
        while (Unit.Animation.IsDeathAnimationPlaying() && Clock.Time < deadline) yield return null;

        // Its states die with it: copied with the stats, they would never end, and the parts of a blinded unit would miss for good.
        Unit.UnitEffectsBehaviour.RemoveAllEffects();
        var count = SkillRules.Count(Number(SA.SplitUnitPartsAmount));
        for (var i = 0; i < count; i++)
        {
            var part = CreatePart(count);
            part.RunOut(Unit.Transform.Position, Unit.Footing.RulePosition + GetOffset(i, count));
            NotifyActed(part.GetAttackable());
        }
    }

    BigFloat Number(StatAttribute attribute) => TryGetModifier(attribute, out var parameter) ? parameter.Value : Unit.GetStat(attribute);

    UnitBehaviour CreatePart(int count)
    {
        var isCopy = _degradationUnitDefinition == null && _partTemplate == null;
        var definition = isCopy ? Unit.Definition : _degradationUnitDefinition;
        var template = _degradationUnitDefinition?.TryGetUnitPrefab(out var own) == true ? own : _partTemplate ?? Unit.Template;
        var id = _degradationUnitDefinition?.GetDefinitionId() ?? Unit.UnitCardWithStats.UnitDefinitionId;

        var part = Unit.UnitSpawner.SpawnUnit(template, new(id, CreatePartStats(count)), definition, Unit.UnitType, Unit.UnitAttackType);
        if (isCopy) part.Transform.LocalScale = Unit.Transform.LocalScale * CopyScale;
        foreach (var split in part.UnitPassiveActions.OfType<SplitOnDeath>())
        {
            split._generationsLeft = Generations - 1;
            if (split._generationsLeft == 0) split.NotifySpent();
        }

        return part;
    }

    RuntimeStatsContainer CreatePartStats(int count)
    {
        var stats = new RuntimeStatsContainer(Unit.Stats.Stats.Select(stat => new Stat(stat.Id, stat.Value)));
        stats.SetAttribute(SA.StunnedStatus, 0);
        stats.SetAttribute(SA.SplitUnitToParts, Generations - 1);
        foreach (var shared in (ReadOnlySpan<StatAttribute>)[SA.Attack, SA.Health])
        {
            stats.AddModifier(shared, stats[shared] / count - stats[shared], StatModType.Flat, shared.GetDefinitionId());
            stats.AddModifier(shared, Number(SA.SplitUnitPercentageGain), StatModType.PercentAdd, shared.GetDefinitionId());
        }

        // As a base value: a percent modifier on the current health would also enlarge every hit that the part takes.
        stats.SetAttribute(SA.CurrentHealth, stats[SA.Health]);
        return stats;
    }

    Vector2 GetOffset(int index, int count)
    {
        if (count == 1) return Vector2.Zero;

        var radius = Radius * MathF.Abs(Unit.Transform.LocalScale.X);
        var centre = Unit.Footing.RulePosition;
        return _levelBounds.Clamp(centre + new Vector2(radius, 0).Rotated(index * 360f / count), new Vector2(radius, 0)) - centre;
    }
}
