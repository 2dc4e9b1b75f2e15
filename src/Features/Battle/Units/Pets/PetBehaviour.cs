using Brimvale.Common.Definitions;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Battle.Units;

/// <summary>A pet in battle: it has stats and a place beside its hero, but no health, and is never a target.</summary>
public sealed class PetBehaviour : Component
{
    PetMetaData _petMetaData;

    public UnitAnimationBehaviour Animation { get; private set; }

    public RuntimeStatsContainer Stats { get; private set; }

    public IDefinitionIdProvider PetIdObject => _petMetaData.IdObject;

    /// <summary>Which of its hero's pet spots it stands on.</summary>
    public int SpawnPointIndex { get; set; }

    public Vector2 SpawnPointPosition { get; set; }

    internal PetFooting Footing { get; private set; }

    void Construct(CrowdStage stage, LevelBounds bounds) => Footing = new PetFooting(this, stage, bounds);

    protected override void OnCreated() => Animation = GetComponent<UnitAnimationBehaviour>()!;

    public void Initialize(RuntimeStatsContainer statsContainer, PetMetaData petMetaData)
    {
        Stats = statsContainer;
        _petMetaData = petMetaData;
    }

    public BigFloat GetStat(StatAttribute attribute) => Stats.GetStat(attribute).Value;
}
