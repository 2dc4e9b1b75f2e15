using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// Summons in each acting turn until it has called its most, whether they still live or not. SummonMaxCount and SummonUnitAmount are
/// its parameters or else the unit's stats.
/// </summary>
public sealed class SummonPassive : UnitTimedPassiveActionBehaviour
{
    const float NewbornScale = 0.3f;
    const float GrowSeconds = 0.5f;
    const float BounceSeconds = 0.3f;

    public UnitDefinition? SummoneeUnitDefinition;

    /// <summary>The summoned stand on arcs before the unit: this is the first arc's radius.</summary>
    public float SummonRadius = 1;

    /// <summary>The places on the first arc; each further arc has one more.</summary>
    public int UnitsPerLayer = 5;

    public float RadiusStep = 0.5f;
    public float SummonArcDegrees = 90;

    /// <summary>The summoned have their full size at once instead of growing.</summary>
    public bool InstantScale;

    public float SpawnerBounceScaleFactor = 0.1f;

    /// <summary>Played up to its action before the call; without one the summoned come at once.</summary>
    UnitClip? _clip;

    int _summonedCount;

    int Remaining => Number(SA.SummonMaxCount) - _summonedCount;

    public override bool CanUse() => base.CanUse() && SummoneeUnitDefinition != null;

    public override IEnumerator OnPassiveActionCoroutine()
    {
        var count = Math.Min(Remaining, Number(SA.SummonUnitAmount));
        if (count < 1) yield break;

        yield return Unit.WindUp(_clip);
        for (var i = 0; i < count && Unit.Summon(SummoneeUnitDefinition!, isScaled: true) is { } unit; i++)
        {
            AppearUnit(unit);
            _summonedCount++;
        }

        Unit.Body.PunchScale(new Vector2(SpawnerBounceScaleFactor), BounceSeconds);
        if (Remaining < 1) NotifySpent();
    }

    /// <summary>The place of the next unit, from the summoner.</summary>
    public Vector2 FindNextPosition()
    {
        var (layer, index) = (0, _summonedCount);
        for (; index >= UnitsPerLayer + layer; layer++) index -= UnitsPerLayer + layer;

        var gaps = UnitsPerLayer + layer - 1;
        var angle = -SummonArcDegrees / 2 - 180 + (gaps > 0 ? index * SummonArcDegrees / gaps : 0);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector2(cos, sin) * (SummonRadius + RadiusStep * layer);
    }

    int Number(StatAttribute attribute) =>
        TryGetModifier(attribute, out var parameter) ? SkillRules.Count(parameter.Value) : (int)Unit.GetStat(attribute);

    void AppearUnit(UnitBehaviour unit)
    {
        unit.RunOut(Transform.Position, Transform.Position + FindNextPosition());
        NotifyActed(unit.GetAttackable());
        if (InstantScale) return;

        unit.Transform.LocalScale = new Vector2(NewbornScale);
        unit.Transform.ScaleTo(1, GrowSeconds).Eased(Ease.EaseOutBounce);
    }
}
