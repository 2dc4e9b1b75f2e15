using Brimvale.Common.Heroes;

namespace Brimvale.Common.PlayerLevel;

public interface IPlayerPowerService
{
    /// <summary>The hero's stats with gear and blue stars as one number; 100 for every hero at the start.</summary>
    BigFloat GetHeroTruePower(IHeroDefinition equippedHeroDefinition, bool includePetsFeature);
}
