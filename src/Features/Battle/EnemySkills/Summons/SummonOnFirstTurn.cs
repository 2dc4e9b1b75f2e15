using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>May bring one more unit when its unit starts its first turn. Parameter: the chance as a fraction.</summary>
public sealed class SummonOnFirstTurn : UnitPassiveActionBehaviour
{
    const int SpawnChanceParamIndex = 0;

    UnitDefinition _unitToSpawn;
    float _minSpawnRadius = 0.25f;

    /// <summary>How far away the new unit stands, for each whole of its summoner's scale.</summary>
    float _spawnRadiusScaleMultiplier = 0.7f;

    /// <summary>It stays idle while so many summons of its kind are under way.</summary>
    int _maxSpawnDepth = 1;

    SummonChain _chain;

    void Construct(SummonChain chain) => _chain = chain;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnStarted += OnFirstTurnStarted;
    }

    protected override void OnDisabled()
    {
        if (Unit != null) Unit.OnTurnStarted -= OnFirstTurnStarted;
    }

    void OnFirstTurnStarted()
    {
        Unit.OnTurnStarted -= OnFirstTurnStarted;
        if (!CanUse() || _chain.Depth >= _maxSpawnDepth) return;
        if (World.Random.RollFraction(Parameter(SpawnChanceParamIndex))) _chain.Run(ExecuteSpawnEffect);
    }

    void ExecuteSpawnEffect()
    {
        if (Unit.Summon(_unitToSpawn, isScaled: true) is not { } unit) return;

        var radius = MathF.Max(_minSpawnRadius, Unit.Transform.LocalScale.X * _spawnRadiusScaleMultiplier);
        unit.RunOut(Unit.Transform.Position, Unit.Transform.Position + new Vector2(radius, 0).Rotated(World.Random.Range(0f, 360f)));
        NotifyActed(unit.GetAttackable());
    }
}
