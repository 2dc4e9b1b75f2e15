using Brimvale.Common.HexCards;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>
/// What one hex card does in a lane. Each lane has one of every kind from the start. Buying, losing and stealing cards only changes
/// stats of the heroes; a behaviour acts for as long as its stat on its own lane's hero says so.
/// </summary>
public abstract class HexBehaviour : Component
{
    const float TextHeight = 2;

    /// <summary>The card's name, which floats up where it acts.</summary>
    StringWithTranslation? _effectName;

    IWorldTextPopupsService _texts;
    IDamageNumbersService _numbers;
    ILocalizationService _localization;
    Stat? _activation;
    bool _isWaveRunning;
    long _namedInFrame = -1;

    protected IPantheonLaneLevelBehaviour Lane { get; private set; }
    protected InGameEventsContainer Events { get; private set; }
    protected IPantheonBattleConfig Config { get; private set; }
    protected IHexCardAnimationRegistry Registry { get; private set; }
    protected IHexCardAnimationOrchestrator Animations { get; private set; }
    protected IHexCardWorldVfxSpawner WorldEffects { get; private set; }

    /// <summary>The stat that switches the card on.</summary>
    protected abstract StatAttribute ActivationAttribute { get; }

    /// <summary>What is seen where the bought card's trail lands.</summary>
    protected virtual HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.None;

    protected UnitBehaviour Hero => Lane.PlayerBehavior;

    protected AttackableBehaviour HeroBody => Hero.GetAttackable();

    /// <summary>The living soldiers of the lane, which fight its hero.</summary>
    protected List<UnitBehaviour> Soldiers => SoldiersOf(Lane);

    protected int Energy
    {
        get => Lane.PantheonPlayerSkills.ExperienceBalls;
        set => Lane.PantheonPlayerSkills.ExperienceBalls = value;
    }

    protected string EffectName => _effectName == null ? "" : _localization.GetTranslation(_effectName);

    void Construct(IPantheonLaneLevelBehaviour lane, InGameEventsContainer events, IPantheonBattleConfig config,
        IHexCardAnimationRegistry registry, IHexCardAnimationOrchestrator animations, IHexCardWorldVfxSpawner worldEffects,
        IWorldTextPopupsService texts, IDamageNumbersService numbers, ILocalizationService localization)
    {
        (Lane, Events, Config) = (lane, events, config);
        (Registry, Animations, WorldEffects) = (registry, animations, worldEffects);
        (_texts, _numbers, _localization) = (texts, numbers, localization);
    }

    protected override void OnCreated()
    {
        Events.OnChapterBattleStart += HandleBattleStart;
        Events.OnWaveOrSubWaveStart += HandleWaveSubWaveStart;
        Events.OnWaveOrSubWaveEnd += HandleWaveSubWaveEnd;
    }

    protected override void OnDestroyed()
    {
        Events.OnChapterBattleStart -= HandleBattleStart;
        Events.OnWaveOrSubWaveStart -= HandleWaveSubWaveStart;
        Events.OnWaveOrSubWaveEnd -= HandleWaveSubWaveEnd;
        _activation?.OnValueChanged -= HandleActivationStatChange;
    }

    /// <summary>The lane's hero has arrived.</summary>
    protected virtual void OnBattleStarted() { }

    /// <summary>The fight of a wave begins; its soldiers are there.</summary>
    protected virtual void OnWaveStarted() { }

    /// <summary>The wave is over; a revive in the middle of it is no end.</summary>
    protected virtual void OnWaveEnded() { }

    /// <summary>The card was bought, stolen or lost; runs within the purchase.</summary>
    protected virtual void HandleActivationStatChange(BigFloat value)
    {
        if (value <= 0) return;

        foreach (var target in GetUnitTargetsForTrailsOnActivation()) RegisterTrailEnd(target, HexAnimationTrailRole.Any);
    }

    /// <summary>Whom the trails of the bought card reach.</summary>
    protected virtual IEnumerable<UnitBehaviour> GetUnitTargetsForTrailsOnActivation() => [Hero];

    protected void RegisterTrailEnd(UnitBehaviour target, HexAnimationTrailRole role) =>
        Registry.RegisterWorldTransform(null, Lane.LaneId, target.Transform, role, null,
            owner => WorldEffects.ShowOn(target, WorldEffect, owner));

    protected static List<UnitBehaviour> SoldiersOf(IPantheonLaneLevelBehaviour lane) =>
        lane.UnitsContainer.EnemyUnits.FindAll(unit => AttackableBehaviour.IsAlive(unit.GetAttackable()));

    protected BigFloat Read(StatAttribute attribute) => Hero.GetStat(attribute);

    /// <summary>Over the first of those whom the card reaches at the same moment: a whole army would cover itself with its name.</summary>
    protected void ShowName(UnitBehaviour unit, HexWorldPopUpTextColorType color)
    {
        if (_namedInFrame == Clock.Frame) return;

        _namedInFrame = Clock.Frame;
        ShowText(EffectName, unit, color);
    }

    protected void ShowText(string text, UnitBehaviour unit, HexWorldPopUpTextColorType color) =>
        _texts.ShowText(text, unit.GetAttackable().Above(TextHeight), Config.GetHexWorldPopUpTextColor(color), "default");

    protected string Translate(string key, BigFloat value) => _localization.GetTranslation(key, value);

    protected void ShowLoss(BigFloat loss) =>
        _numbers.ShowDNP_Number(loss, Config.GetHexWorldPopUpTextColor(HexWorldPopUpTextColorType.Negative), HeroBody.Transform.Position,
            isCrit: false, showPlusSign: false, isEnemy: false, HeroBody.InstanceId);

    /// <summary>Takes health from the hero. Such a loss is no hit, and it never kills.</summary>
    protected void LoseHealth(BigFloat loss)
    {
        loss = BigFloat.Min(loss, HeroBody.GetHealth() + HeroBody.GetShield() - 1);
        if (loss <= 0) return;

        HeroBody.AddHealth(-loss, showText: false, applyHealthEfficiency: true);
        ShowLoss(loss);
    }

    /// <summary>Heals the hero, unless he has fallen: he must not rise again by it.</summary>
    protected void Heal(BigFloat amount)
    {
        if (HeroBody.isDead) return;

        ShowName(Hero, HexWorldPopUpTextColorType.Positive);
        HeroBody.SpawnHealParticles();
        HeroBody.HealQuietly(amount);
    }

    void HandleBattleStart()
    {
        Events.OnChapterBattleStart -= HandleBattleStart;
        _activation = Hero.Stats.GetStat(ActivationAttribute);
        _activation.OnValueChanged += HandleActivationStatChange;
        OnBattleStarted();
    }

    void HandleWaveSubWaveStart()
    {
        // After a revive that came when the last soldier had already fallen, nobody tells of the end.
        if (_isWaveRunning) OnWaveEnded();
        _isWaveRunning = true;
        OnWaveStarted();
    }

    void HandleWaveSubWaveEnd()
    {
        // The fight is also left when the hero falls, and goes on if he is revived.
        if (!_isWaveRunning || HeroBody.isDead) return;

        _isWaveRunning = false;
        OnWaveEnded();
    }
}
