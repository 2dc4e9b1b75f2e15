/*
 * Runs the spirit cast from the chance roll to the farewell. OnAttackCoroutine plays the call,
 * spawns two spirits, lets them sweep at the same time, waits for both and dismisses them. The
 * spirits present are held in _spirits, which the end of the cast, the hero's death and the
 * component's destruction all use to remove them. CreateHit is handed to the spirits, so their
 * hits have the hero as source and use his attack at the moment of the strike.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>By chance Yasuhiro calls two spirits, who sweep the enemies from opposite ends and strike twice as hard as he does.</summary>
public sealed class SamuraiSpiritSkill : UnitActionBehaviour, ISpawnPassiveIconOnUse
{
    const float DamageFactor = 2;
    const float PauseBeforeCall = 0.2f;
    const float FadeInSeconds = 0.37f;
    const float FadeOutSeconds = 0.296f;
    const float PauseBeforeSweep = 0.15f;
    const float PauseAfterSweep = 0.35f;
    const float PauseAfterFading = 0.2f;

    string? _icon;
    int _sortOrder;
    Template<SamuraiSpirit> _spiritPrefab;

    /// <summary>Where the spirits stand: forward and up from his feet.</summary>
    Vector2 _spawnPoint1;
    Vector2 _spawnPoint2;

    UnitClip _summonSpiritsAnimation;
    string? _spiritsAppearSound;
    string? _spiritsDisappearSound;
    string? _puffSound;

    readonly List<SamuraiSpirit> _spirits = [];
    AttackablesContainer _attackables;
    DamageInstance.Factory _damage;
    IInstantiator _instantiator;
    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    /// <summary>
    /// Asked for anew at each use, so it follows the enemies who come and go during the cast.
    /// </summary>
    List<AttackableBehaviour> Enemies => _attackables.GetOpposingAttackablesByType(Unit.UnitType);

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage, IInstantiator instantiator, IAudioService audio)
    {
        _attackables = attackables;
        _damage = damage;
        _instantiator = instantiator;
        _audio = audio;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // His death cuts the cast short, and nothing else would send them away.
        unit.GetAttackable().OnDeath += _ => DismissSpirits();
    }

    public override int GetSortOrder() => _sortOrder;

    /// <summary>
    /// Every call that passes the base check rolls again, so a second call in the same turn would
    /// be a second chance.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollChance(Unit.GetStat(SA.SamuraiSpirit)) && Enemies.Count > 0;

    public override IEnumerator OnAttackCoroutine()
    {
        _audio.PlaySfx(_spiritsAppearSound);
        Unit.FlashCards(SA.SamuraiSpirit);
        yield return Wait.Seconds(PauseBeforeCall);
        yield return Unit.Animation.PlayUntilAction(_summonSpiritsAnimation);

        _audio.PlaySfx(_puffSound);
        var (first, second) = (SpawnSpirit(_spawnPoint1), SpawnSpirit(_spawnPoint2));
        // 0.37 + 0.15 = 0.52 seconds, so the spirits are fully faded in before they move.
        yield return Wait.Seconds(FadeInSeconds + PauseBeforeSweep);

        // The fraction is cut off. Each spirit gets the full number, so 3 jumps allow up to 6
        // strikes in all; with 0 neither spirit strikes.
        var jumps = (int)Unit.GetStat(SA.SamuraiSpiritJumpAmount);
        // The enemies are copied into an array here, after the waits, and that order holds for the
        // whole sweep. If none is left by now, the sweep ends at once.
        var downwards = first.Sweep([.. Enemies.OrderByDescending(enemy => enemy.Transform.Position.Y)], jumps, onTheirLeft: true,
            CreateHit);
        var upwards = second.Sweep([.. Enemies.OrderBy(enemy => enemy.Transform.Position.Y)], jumps, onTheirLeft: false, CreateHit);
        // Both sweeps are already running, so waiting for one and then the other lasts only as
        // long as the slower.
        yield return downwards;
        yield return upwards;
        yield return Wait.Seconds(PauseAfterSweep);

        _audio.PlaySfx(_spiritsDisappearSound);
        _audio.PlaySfx(_puffSound);
        DismissSpirits();
        yield return Wait.Seconds(FadeInSeconds + PauseAfterFading);
    }

    protected override void OnDestroyed() => _spirits.ForEach(spirit => spirit.Object.Destroy());

    SamuraiSpirit SpawnSpirit(Vector2 spot)
    {
        var spirit = _instantiator.Instantiate(_spiritPrefab, Unit.GetPointOnBody(spot), _attackables.Object);
        spirit.Appear(Unit.Animation.Character.Facing, FadeInSeconds);
        _spirits.Add(spirit);
        return spirit;
    }

    void DismissSpirits()
    {
        // The list is emptied afterwards, so a death after the normal end doesn't dismiss the same
        // spirits twice.
        foreach (var spirit in _spirits) spirit.Vanish(FadeOutSeconds);
        _spirits.Clear();
    }

    /// <summary>
    /// With an attack of 200 each strike starts from 400.
    /// </summary>
    DamageInstance CreateHit(AttackableBehaviour target) =>
        _damage.Create(Unit.GetAttackable(), target, Unit.GetAttack() * DamageFactor, DamageTags.SkillDamageTag);
}
