using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;

namespace Brimvale.Desktop.StandIns;

sealed class NoLeague : IPantheonService
{
    public IHeroDefinition? GetPlayerHeroDefinition() => null;
    public IHeroDefinition? GetOpponentHeroDefinition() => null;
}
