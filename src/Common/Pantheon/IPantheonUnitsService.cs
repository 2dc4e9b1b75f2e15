namespace Brimvale.Common.Pantheon;

/// <summary>The player's troops of the league.</summary>
public interface IPantheonUnitsService
{
    IPantheonUnitServiceItem? GetUnitServiceItem(string unitDefinitionId, bool logErrorIfNotFound = true);
}

public interface IPantheonUnitServiceItem
{
    bool IsUnlocked { get; }
    int DiamondsValue { get; }

    /// <summary>Does nothing to a troop that is unlocked.</summary>
    void TryUnlock();
}
