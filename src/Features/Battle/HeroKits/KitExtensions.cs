using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits;

/// <summary>What many kits ask of their hero and of the field.</summary>
public static class KitExtensions
{
    /// <summary>Where a skill aims when no opponent is left: so far before its caster.</summary>
    static readonly Vector2 EmptyField = new(4, 0);

    extension(UnitBehaviour unit)
    {
        /// <summary>The point of the world so far forward and up from the unit's feet, whatever its size.</summary>
        public Vector2 PointAhead(Vector2 offset) => unit.Transform.Position + offset with { X = offset.X * unit.Forward() };

        /// <summary>Tells of every real change of a stat until the unit is destroyed, since a hero's stats outlive him.</summary>
        public void WatchStat(StatAttribute attribute, Action<BigFloat> handler)
        {
            var stat = unit.Stats.GetStat(attribute);
            var last = stat.Value;
            stat.OnValueChanged += OnChanged;
            unit.OnUnitDestroyed += () => stat.OnValueChanged -= OnChanged;

            void OnChanged(BigFloat value)
            {
                if (value != last) handler(last = value);
            }
        }

        /// <summary>The unit's attack times one of its stats, in percent.</summary>
        public BigFloat AttackTimes(StatAttribute percent) => unit.GetAttack() * unit.GetStat(percent) / 100;
    }

    extension(AttackablesContainer attackables)
    {
        public Vector2 GetMiddleOfOpponents(UnitBehaviour unit) =>
            attackables.GetOpposingAttackablesByType(unit.UnitType).MidPoint() ?? unit.PointAhead(EmptyField);

        /// <summary>Resolves a hit on each opponent who lives now, the last to arrive first.</summary>
        public void StrikeAllOpponents(UnitBehaviour unit, Func<AttackableBehaviour, DamageInstance> createHit)
        {
            var opponents = attackables.GetOpposingAttackablesByType(unit.UnitType).ToArray();
            for (var i = opponents.Length - 1; i >= 0; i--) createHit(opponents[i]).ResolveDamage();
        }
    }
}
