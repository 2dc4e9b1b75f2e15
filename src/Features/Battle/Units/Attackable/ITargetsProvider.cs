namespace Brimvale.Features.Battle.Units;

/// <summary>Chooses the units that something, such as a heal, is meant for.</summary>
public interface ITargetsProvider
{
    List<AttackableBehaviour> GetTargets();
}
