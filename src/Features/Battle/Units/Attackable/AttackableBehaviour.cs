using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Haptics;

namespace Brimvale.Features.Battle.Units;

/// <summary>Makes a unit something that can be hit, healed, shielded, killed and revived.</summary>
public sealed partial class AttackableBehaviour : Component
{
    const float SmallestRemainder = 0.001f;
    const float HealthBarRoom = 0.5f;

    public UnitType UnitType;

    /// <summary>The height above the unit's feet at which shots aim.</summary>
    public float OffsetFromUnitBase = 0.7f;

    /// <summary>Half the width of the body: melee fighters stop where their bodies meet instead of standing in each other.</summary>
    float? _bodyRadius;

    /// <summary>A hit aimed at this unit has missed.</summary>
    [AllowNull] public Action<DamageInstance> OnEvade = delegate { };

    /// <summary>A hit dealt by this unit has killed its target.</summary>
    [AllowNull] public Action<AttackableBehaviour> OnTargetKilled = delegate { };

    /// <summary>A hit is about to be applied; listeners may still change it or make it miss.</summary>
    [AllowNull] public Action<DamageInstance> OnBeforeTakeDamage = delegate { };

    /// <summary>A hit dealt by this unit is about to heal it.</summary>
    [AllowNull] public Action<DamageInstance> OnLifeStolen = delegate { };

    /// <summary>Another unit is striking back at this one, whose attack waits for that to end.</summary>
    public bool isBeingCounterAttacked => _answers.Any(answer => !answer.IsDestroyed);

    public bool isUnitPerformingAttack { get; set; }

    /// <summary>The attack that was begun last. The counters can't tell: a shot is counted before it lands, a blow after.</summary>
    public AttackNumber AttackInProgress { get; set; }

    DamageTagsDefinitionsProvider _tags;
    AttackablesContainer _attackables;
    IBattleStatisticsContainer _statistics;
    IDamageNumbersService _numbers;
    IHapticService _haptics;
    GameConfig _config;

    // A hero may answer one attack in two ways, so each has a mark of its own.
    readonly HashSet<Component> _answers = [];
    UnitBehaviour? _unit;
    Stat _maxHealth;
    Stat _health;
    Stat _shield;
    BigFloat _previousMaxHealth;
    long _lastHealParticlesFrame = -1;

    /// <summary>A hit has changed health or shield; the death check is still to come.</summary>
    public event Action<DamageInstance> OnAfterTakeDamage = delegate { };

    /// <summary>Carries the health that was really added.</summary>
    public event Action<BigFloat> OnHealed = delegate { };

    /// <summary>Health, maximum health or shield has changed.</summary>
    public event Action OnHealthChanged = delegate { };

    /// <summary>A heal wants to be seen; raised at most once a frame.</summary>
    public event Action OnHealShown = delegate { };

    public UnitEffectsBehaviour StatusEffects { get; private set; }

    public RuntimeStatsContainer StatsContainer { get; private set; }

    /// <summary>Tells this attackable from the others of its battle, so that its damage numbers merge with each other only.</summary>
    public int InstanceId => Object.Id;

    /// <summary>Half the width of the body, as drawn unless the template says otherwise.</summary>
    public float BodyRadius => _bodyRadius * (_unit?.Footing.CrowdScale ?? 1) ?? _unit?.Animation.Character.Bounds.Width / 2 ?? 0;

    public bool IsBoss => GetStat(SA.IsBoss) > 0;

    /// <summary>True for a target that still stands: not missing, not dead, not removed from the scene.</summary>
    public static bool IsAlive([NotNullWhen(true)] AttackableBehaviour? attackable) => attackable is { isDead: false, IsDestroyed: false };

    void Construct(DamageTagsDefinitionsProvider tags, AttackablesContainer attackables,
        IBattleStatisticsContainer statistics, IDamageNumbersService numbers, IHapticService haptics, GameConfig config)
    {
        _tags = tags;
        _attackables = attackables;
        _statistics = statistics;
        _numbers = numbers;
        _haptics = haptics;
        _config = config;
    }

    /// <summary>Binds health and shield to the unit's stats; the unit calls it once while it initialises.</summary>
    public void Initialize(RuntimeStatsContainer statsContainer, UnitEffectsBehaviour unitEffectsBehaviour, bool isDestroyedOnDeath)
    {
        _unit = GetComponent<UnitBehaviour>();
        _isDestroyedOnDeath = isDestroyedOnDeath;
        StatusEffects = unitEffectsBehaviour;
        SetStatsContainer(statsContainer);
    }

    public void SetStatsContainer(RuntimeStatsContainer statsContainer)
    {
        ReleaseStats();
        StatsContainer = statsContainer;
        _maxHealth = statsContainer.GetStat(SA.Health);
        if (statsContainer.GetStatDontCreate(SA.CurrentHealth) == null)
            statsContainer.AddStat(new Stat(SA.CurrentHealth.GetDefinitionId(), _maxHealth.Value));

        _health = statsContainer.GetStat(SA.CurrentHealth);
        _shield = statsContainer.GetStat(SA.CurrentShield);
        _maxHealth.OnValueChanged += UpdateMaxHealthAccordingToStat;
        _health.OnValueChanged += OnHealthStatChanged;
        _shield.OnValueChanged += OnHealthStatChanged;
        UpdatePreviousMaxHealth();
        UpdateUI();
    }

    protected override void OnDestroyed()
    {
        // A hero's stats outlive his unit.
        ReleaseStats();
        _attackables.UnregisterUnit(this);
    }

    void ReleaseStats()
    {
        if (StatsContainer == null) return;

        _maxHealth.OnValueChanged -= UpdateMaxHealthAccordingToStat;
        _health.OnValueChanged -= OnHealthStatChanged;
        _shield.OnValueChanged -= OnHealthStatChanged;
    }

    void OnHealthStatChanged(BigFloat value) => UpdateUI();

    /// <summary>Tells the displays of this unit's health to look again.</summary>
    public void UpdateUI() => OnHealthChanged();

    public void SetUnitType(UnitType unitType) => UnitType = unitType;

    public BigFloat GetStat(StatAttribute attribute) => StatsContainer.GetStat(attribute).Value;

    public BigFloat GetMaxHealth() => _maxHealth.Value;

    public BigFloat GetHealth() => _health.Value;

    public BigFloat GetShield() => _shield.Value;

    public UnitEffectsBehaviour GetUnitEffects() => StatusEffects;

    public bool HasStatusEffect(string effectType) => StatusEffects.GetEffect(effectType) != null;

    public bool TryGetUnitBehaviour([NotNullWhen(true)] out UnitBehaviour? unit)
    {
        unit = IsDestroyed ? null : _unit;
        return unit != null;
    }

    public string GetUnitId() => _unit?.UnitCardWithStats.UnitDefinitionId ?? "";

    public Vector2 GetUnitBodyPosition() => (_unit?.Body ?? Transform).Position;

    public Vector2 GetOffsetFromUnitBase() => new(0, OffsetFromUnitBase);

    /// <summary>Where a word starts to float: that high above the feet, but clear of the health bar of a taller unit.</summary>
    public Vector2 Above(float height)
    {
        var point = Transform.Position + new Vector2(0, height * (_unit?.Footing.CrowdScale ?? 1));
        return _unit == null ? point : point with { Y = MathF.Max(point.Y, _unit.Animation.Character.HeadPoint.Y + HealthBarRoom) };
    }

    /// <summary>Lets this unit's attack wait until <see cref="EndCounterAttack"/>.</summary>
    /// <param name="answer">The skill that strikes back.</param>
    public void BeginCounterAttack(Component answer) => _answers.Add(answer);

    public void EndCounterAttack(Component answer) => _answers.Remove(answer);

    /// <summary>An attack begins, or is broken off: it waits for no earlier answers.</summary>
    public void ForgetCounterAttacks() => _answers.Clear();

    /// <summary>Whether another skill of the same hero is striking back at this unit.</summary>
    public bool IsCounterAttackedBeside(Component answer) => _answers.Any(other => other != answer && !other.IsDestroyed
        && other.GetComponentInParent<UnitBehaviour>() == answer.GetComponentInParent<UnitBehaviour>());

    public void PlayTakeDamageAnimation() => _unit?.Animation.Hit();
}
