using System.Diagnostics.CodeAnalysis;
using Brimvale.Features.Battle.EnemySkills;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>In a league match the two purses are the energy of the lanes.</summary>
public sealed class PantheonExperienceBallsSidesProvider(IPantheonLaneLevelBehaviour? lane) : IExperienceBallsSidesProvider
{
    public bool TryGetExperienceBallsContainer(UnitType side, [NotNullWhen(true)] out IExperienceBallsContainer? purse)
    {
        purse = (side == UnitType.Player ? lane : lane?.OpponentLaneLevelBehaviour)?.PantheonPlayerSkills;
        return purse != null;
    }
}
