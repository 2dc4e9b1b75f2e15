using Brimvale.Common.Heroes;

namespace Brimvale.Common.Pantheon;

/// <summary>The league.</summary>
public interface IPantheonService
{
    IHeroDefinition? GetPlayerHeroDefinition();
    IHeroDefinition? GetOpponentHeroDefinition();
}
