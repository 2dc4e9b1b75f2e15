using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.StandIns;

sealed class NoLeague : IPantheonService
{
    public IHeroDefinition? GetPlayerHeroDefinition() => null;
    public IHeroDefinition? GetOpponentHeroDefinition() => null;
    public Template? PlayerEnvironmentPrefabReference => null;
    public Template? BotEnvironmentPrefabReference => null;
}
