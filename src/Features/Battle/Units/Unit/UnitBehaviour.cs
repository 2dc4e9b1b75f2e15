using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;

namespace Brimvale.Features.Battle.Units;

/// <summary>The root of every fighter: it ties stats, health, status effects, actions and animation together and takes the turns.</summary>
public sealed partial class UnitBehaviour : Component, IUnitWithBody
{
    const float EventTextHeight = 2;
    const float SmallestSquaredRun = 0.01f;

    /// <summary>The visible body, which lunges, turns and grows while the unit's own place stays.</summary>
    public Transform Body;

    /// <summary>A flyer: it has spawn points of its own and swoops at its target.</summary>
    public bool IsAir;

    /// <summary>Makes an enemy stand at <see cref="desiredSpawnPosition"/> instead of a spawn point.</summary>
    public bool useCustomSpawnPointPosition;

    public Vector2 desiredSpawnPosition;

    public StringWithTranslation MultiAttackTemplateWT = "battle.multi-attack";
    public StringWithTranslation TripleAttackTemplateWT = "battle.triple-attack";
    public StringWithTranslation ExtraAttackTemplateWT = "battle.extra-attack";
    public StringWithTranslation FuryTemplateWT = "battle.fury";
    public StringWithTranslation StunTemplateWT = "battle.stunned";

    /// <summary>Attack actions raise it before each strike.</summary>
    [AllowNull] public Action<UnitAttackAction> OnPerformAttackStart = delegate { };

    /// <summary>Attack actions raise it after each strike, with its target.</summary>
    [AllowNull] public Action<AttackableBehaviour?> OnPerformedAttackEnd = delegate { };

    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    IInstantiator _instantiator;
    GameConfig _config;
    UnitsContainer _units;
    AttackablesContainer _attackables;
    AttackableBehaviour _attackable;

    /// <summary>Stats, health and status effects are ready, but the containers do not list the unit yet.</summary>
    public event Action OnInitialize = delegate { };

    /// <summary>The unit's object is being destroyed.</summary>
    public event Action OnUnitDestroyed = delegate { };

    /// <summary>The unit is told to run to a place: carries the seconds, and whether it had to move at all.</summary>
    public event Action<float, bool> OnPlayRunAnimation = delegate { };

    /// <summary>Set by hand only on a helper that is never initialised, such as a wisp that just shoots.</summary>
    public UnitType UnitType { get; set; }

    public UnitAttackType UnitAttackType { get; private set; }

    public bool IsInitialized { get; private set; }

    public UnitEffectsBehaviour UnitEffectsBehaviour { get; private set; }

    public UnitAnimationBehaviour Animation { get; private set; }

    public UnitBodyFacingAndScaleBehaviour BodyFacingAndScaleBehaviour { get; private set; }

    public UnitFooting Footing => field ??= Require<UnitFooting>();

    public UnitCanvasOffsetBehaviour? CanvasOffsetBehaviour => field ??= GetComponentInChildren<UnitCanvasOffsetBehaviour>(true);

    public UnitPassiveSkillIconSpawner? PassiveSkillIconSpawner => field ??= GetComponentInChildren<UnitPassiveSkillIconSpawner>();

    public UnitBallIconSpawner? UnitBallIconSpawner => field ??= GetComponentInChildren<UnitBallIconSpawner>();

    public IBattleDeckVFXService BattleDeckVFXService { get; private set; }

    /// <summary>The spawner that made the unit, through which it summons others.</summary>
    public IUnitSpawner UnitSpawner { get; set; }

    /// <summary>What the unit was made from, for skills that copy it.</summary>
    public Template Template { get; set; }

    /// <summary>The definition whose skills it was given, if any.</summary>
    public UnitDefinition? Definition { get; set; }

    public ITargetsProvider? HealTargetsProvider { get; set; }

    public int SpawnPointIndex { get; set; }

    /// <summary>When set, the unit's place in the formation moves with it.</summary>
    public Transform? SpawnPointParentTransform { get; set; }

    public Vector2 SpawnPointPositionUninfluenced { get; private set; }

    /// <summary>The unit's place in the formation, to which it runs between waves.</summary>
    public Vector2 SpawnPointPosition
    {
        get => SpawnPointPositionUninfluenced + (SpawnPointParentTransform?.Position ?? Vector2.Zero);
        set => SpawnPointPositionUninfluenced = value;
    }

    public bool IsMovingBetweenWavesTransition { get; private set; }

    /// <summary>Where and how the unit was last told to run, for those who run along.</summary>
    public (Vector2 Goal, Ease Ease) LastRun { get; private set; }

    public static UnitType GetOppositeUnitType(UnitType unitType) => unitType == UnitType.Enemy ? UnitType.Player : UnitType.Enemy;

    /// <summary>The unit on or above a component that can't do without one.</summary>
    public static UnitBehaviour Of(Component part) =>
        part.GetComponentInParent<UnitBehaviour>() ?? throw new InvalidOperationException($"{part} belongs on or under a unit.");

    void Construct(IWorldTextPopupsService texts, ILocalizationService localization, IBattleDeckVFXService deckEffects,
        IInstantiator instantiator, GameConfig config, UnitsContainer units, AttackablesContainer attackables)
    {
        _texts = texts;
        _localization = localization;
        BattleDeckVFXService = deckEffects;
        _instantiator = instantiator;
        _config = config;
        _units = units;
        _attackables = attackables;
    }

    protected override void OnCreated()
    {
        _attackable = Require<AttackableBehaviour>();
        UnitEffectsBehaviour = Require<UnitEffectsBehaviour>();
        Animation = Require<UnitAnimationBehaviour>();
        BodyFacingAndScaleBehaviour = Require<UnitBodyFacingAndScaleBehaviour>();
        CollectActions();

        _attackable.OnAfterTakeDamage += OnTookDamage;
        _attackable.OnTargetKilled += OnTargetKilled;
        _attackable.OnDeath += _ => StopTurnLogic();
    }

    protected override void OnDestroyed()
    {
        _units.UnregisterUnit(this);
        OnUnitDestroyed();
    }

    /// <summary>Sets the unit up for one side; the spawner calls it once.</summary>
    public void Initialize(UnitWithStats unitCardWithStats, UnitType unitType, UnitAttackType unitAttackType, bool isDestroyedOnDeath)
    {
        UnitCardWithStats = unitCardWithStats;
        UnitType = unitType;
        UnitAttackType = unitAttackType;
        FaceUnit(isRight: unitType == UnitType.Player);
        _attackable.SetUnitType(unitType);
        InitializeUnitActions();
        _attackable.Initialize(Stats, UnitEffectsBehaviour, isDestroyedOnDeath);
        OnInitialize();
        IsInitialized = true;
    }

    /// <summary>Runs the handler when the unit has initialised: at once if it has, so that parts added later start too.</summary>
    public void WhenInitialized(Action handler)
    {
        OnInitialize -= handler;
        // The attackable is set up last, so this also holds for a part that a handler of OnInitialize adds.
        if (_attackable?.StatsContainer != null) handler();
        else OnInitialize += handler;
    }

    public AttackableBehaviour GetAttackable() => _attackable;

    public Transform GetBodyTransform() => Body;

    public void SetUnitTypeIcon(string drawing) => GetComponentInChildren<UnitPantheonTypeIconBehaviour>(true)?.SetIcon(drawing);

    public void FaceUnit(bool isRight) => BodyFacingAndScaleBehaviour.SetFacing(isRight);

    /// <summary>Lets a word float up over the unit, and stay over it if asked to.</summary>
    public void ShowUnitEventText(StringWithTranslation text, bool isCarriedAlong = false) => _texts.ShowText(
        _localization.GetTranslation(text), _attackable.Above(EventTextHeight), BattleColors.Notice, UnitCardWithStats.UnitDefinitionId,
        isCarriedAlong ? Object : null);

    /// <summary>Runs to a point of the world, unless the unit stands there. It keeps running on the spot until told to idle.</summary>
    public void PlayRunAnimation(Vector2 spawnPointPosition, float duration, Ease ease)
    {
        LastRun = (spawnPointPosition, ease);
        IsMovingBetweenWavesTransition = Vector2.DistanceSquared(Transform.Position, spawnPointPosition) >= SmallestSquaredRun;
        if (IsMovingBetweenWavesTransition)
        {
            Animation.Run();
            Transform.MoveLocalTo(Transform.ToParentSpace(spawnPointPosition), duration).Eased(ease);
        }

        OnPlayRunAnimation(duration, IsMovingBetweenWavesTransition);
    }

    void OnTookDamage(DamageInstance hit)
    {
        if (!hit.IgnoreHitAnimation) Animation.Hit();
    }

    T Require<T>() where T : Component =>
        GetComponentInChildren<T>() ?? throw new InvalidOperationException($"The unit {Object.Name} has no {typeof(T).Name}.");
}
