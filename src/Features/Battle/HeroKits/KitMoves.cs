using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits;

/// <summary>Small things that many heroes' skills do.</summary>
public static class KitMoves
{
    /// <summary>The sign of x towards the unit's foes: 1 on the player's side, -1 on the enemy's.</summary>
    public static int Forward(this UnitBehaviour unit) => unit.UnitType == UnitType.Enemy ? -1 : 1;

    /// <summary>Plays an effect on a unit, also on one that has just fallen.</summary>
    public static Effect? PlayEffect(this AttackableBehaviour on, string? recipe) =>
        recipe != null && on.TryGetUnitBehaviour(out var unit) ? on.World.Effects.Play(recipe, unit.Animation.Character) : null;

    /// <summary>Heals, visibly, by so many percent of the maximum health.</summary>
    public static void HealPercent(this AttackableBehaviour unit, BigFloat percent)
    {
        if (percent > 0 && !unit.isDead) unit.AddHealth(unit.GetMaxHealth() * percent / 100, showText: true, applyHealthEfficiency: true);
    }

    /// <summary>
    /// Applies a status that changes a stat by a flat amount: a stun by 1, blindness by less than 0. It never cuts a longer one short.
    /// Null if resisted, or if the target has fallen or left in the meantime.
    /// </summary>
    public static StatusEffectBehaviour? Afflict(this AttackableBehaviour target, Template status, AttackableBehaviour source, int turns,
        int mostTurns = -1, float amount = 1)
    {
        if (!AttackableBehaviour.IsAlive(target)) return null;

        var effects = target.StatusEffects;
        if (effects.WearsOffAfterTurns(status))
        {
            // That goes for the turn, too, in which its victim is struck by an answer: it would end unfelt.
            if (target.TryGetUnitBehaviour(out var victim) && victim.TurnInProgress) turns++;
            turns = Math.Max(turns, effects.GetEffect(effects.GetEffectType(status))?.StackCount ?? 0);
        }

        var change = new StatModifier(amount, StatModType.Flat);
        return effects.AddStatusEffect(status, new StatChangeEffectParameters(turns, change) { MaxStacks = mostTurns }, source);
    }

    /// <summary>The mean of the units' places; none for nobody.</summary>
    public static Vector2? MidPoint(this IReadOnlyCollection<AttackableBehaviour> units) =>
        units.Count == 0 ? null : units.Aggregate(Vector2.Zero, (sum, unit) => sum + unit.Transform.Position) / units.Count;
}
