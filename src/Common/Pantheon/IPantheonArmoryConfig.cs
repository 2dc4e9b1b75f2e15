namespace Brimvale.Common.Pantheon;

public interface IPantheonArmoryConfig
{
    /// <summary>League battles after which the armoury opens.</summary>
    int RequiredGamesForArmory { get; }

    /// <summary>The troop that its lesson gives.</summary>
    IPantheonUnitDefinition? ArmoryFtueUnit { get; }
}
