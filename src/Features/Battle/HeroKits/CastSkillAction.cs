using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits;

/// <summary>A skill that a hero casts by chance. Its icon pops up first, and he waits a moment so that it is seen.</summary>
public abstract class CastSkillAction : UnitAttackAction, ISpawnPassiveIconOnUse
{
    protected const float PauseBeforeCast = 0.5f;

    public string? Icon;

    protected IAudioService _audioService;
    protected ProjectilesContainer _projectilesContainer;

    DamageInstance.Factory _damageInstanceFactory;
    IInstantiator _instantiator;

    public UnitBehaviour IconSpawnerUnit => Unit;

    public virtual string? PassiveSpawnIcon => Icon;

    /// <summary>The live list: walk a copy to hit them.</summary>
    protected List<AttackableBehaviour> Enemies => _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType);

    void Construct(IAudioService audio, DamageInstance.Factory damage, ProjectilesContainer projectiles, IInstantiator instantiator)
    {
        _audioService = audio;
        _damageInstanceFactory = damage;
        _projectilesContainer = projectiles;
        _instantiator = instantiator;
    }

    /// <summary>Skill damage of so many percent of the hero's attack as the stat says.</summary>
    protected DamageInstance CreateSkillHit(AttackableBehaviour target, StatAttribute percent) =>
        CreateSkillHit(target, Unit.AttackTimes(percent));

    protected DamageInstance CreateSkillHit(AttackableBehaviour target, BigFloat damage) =>
        _damageInstanceFactory.Create(Owner, target, damage, DamageTags.SkillDamageTag);

    /// <summary>The casts that a multicast stat stands for: halves go to the even number, and none counts as one.</summary>
    protected int CountCasts(StatAttribute multicast) => Math.Max((int)MathF.Round((float)Unit.GetStat(multicast)), 1);

    /// <summary>The pause, then the casts one after another for as long as an enemy is left.</summary>
    protected IEnumerator Multicast(StatAttribute multicast, Func<IEnumerator> cast)
    {
        var casts = CountCasts(multicast);
        yield return Wait.Seconds(PauseBeforeCast);
        for (var i = 0; i < casts && Enemies.Count > 0; i++)
        {
            if (i > 0) Unit.FlashCards(multicast);
            yield return cast();
        }
    }

    /// <summary>Sends a picture that points right along a straight line, only for show; the caller removes it.</summary>
    protected Transform Launch(Template picture, Vector2 from, Vector2 to, float seconds, Ease ease = Ease.Linear)
    {
        var flyer = _instantiator.Instantiate(picture, _projectilesContainer.Object).Transform;
        flyer.Position = from;
        flyer.LocalRotation = (to - from).Degrees();
        flyer.MoveTo(to, seconds).Eased(ease);
        return flyer;
    }
}
