using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>By chance Rogue sprays knives over the field. Each hits the first enemy that it meets, if any.</summary>
public sealed class ActiveSkillFanOfKnives : RogueSkill
{
    const float SecondsBetweenKnives = 0.0075f;
    const float SecondsBetweenSounds = 0.05f;
    const int Sounds = 5;
    const float PauseAfterThrow = 0.5f;
    const float Spread = 10;

    /// <summary>A knife that has flown this far has left the picture, and must not meet those who walk in next.</summary>
    const float LongestFlight = 8;

    static readonly Vector2 Hand = new(0.2f, 0.7f);

    Template<ProjectileBehaviour> _projectileBehaviour;
    int _amountOfKnives = 15;

    /// <summary>Half the width of the cone, in degrees.</summary>
    float _attackAngleRange = 30;

    /// <summary>How far ahead a knife without a target aims; the further, the flatter the cone.</summary>
    float _attackDistance = 20;

    UnitClip _attack;
    string? _throwEffect;
    string? _throwKnivesSFX;

    ProjectilesContainer _projectiles;

    protected override StatAttribute Chance => SA.RogueFanOfKnivesChance;

    void Construct(ProjectilesContainer projectiles) => _projectiles = projectiles;

    public override IEnumerator OnAttackCoroutine()
    {
        Unit.FlashCards(Chance);
        yield return Wait.Seconds(PauseBeforeSkill);

        Unit.Animation.PlayUntilAction(_attack);
        Owner.PlayEffect(_throwEffect);
        for (var i = 1; i <= Sounds; i++) World.Tweens.Call(i * SecondsBetweenSounds, () => _audio.PlaySfx(_throwKnivesSFX)).BoundTo(this);
        for (var i = 0; i < _amountOfKnives; i++)
        {
            ThrowKnife();
            yield return Wait.Seconds(SecondsBetweenKnives);
        }

        yield return Wait.Seconds(PauseAfterThrow);
    }

    void ThrowKnife()
    {
        var side = UnitBehaviour.GetOppositeUnitType(Unit.UnitType);
        var from = Unit.PointAhead(Hand);
        var direction = Vector2.UnitX.Rotated(World.Random.Range(-_attackAngleRange, _attackAngleRange)) * Unit.Forward();
        var target = _attackables.GetClosestAttackables(side, Owner, Unit.Transform.Position, int.MaxValue)
            .FirstOrDefault(enemy => IsInPath(enemy.Transform.Position - from, direction));

        var knife = _projectiles.Create(_projectileBehaviour, from);
        var hit = CreateHit(target, SA.RogueFanOfKnivesDamage);
        hit.CanGiveBalls = false;
        knife.InitializeProjectile(new ProjectileData(hit, side));

        var way = direction * new Vector2(_attackDistance, Spread);
        var end = from + way.Normalized() * MathF.Min(way.Length(), LongestFlight);
        knife.StartRoutine(target != null ? knife.FireAtTarget(target) : knife.FireAtPosition(end, isPenetratingProjectile: false));
    }

    /// <summary>Whether the first unit of the knife's way crosses someone one unit tall who stands there, seen from the hand.</summary>
    static bool IsInPath(Vector2 feet, Vector2 direction) =>
        feet.X / direction.X is >= 0 and <= 1 and var along && direction.Y * along - feet.Y is >= 0 and <= 1;
}
