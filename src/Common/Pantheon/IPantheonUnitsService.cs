namespace Brimvale.Common.Pantheon;

/// <summary>The player's troops of the league.</summary>
public interface IPantheonUnitsService
{
    IReadOnlyList<IPantheonUnitServiceItem> AllUnits { get; }

    IPantheonUnitServiceItem? GetUnitServiceItem(string unitDefinitionId, bool logErrorIfNotFound = true);
}

public interface IPantheonUnitServiceItem
{
    string DefinitionId { get; }
    bool IsUnlocked { get; }
    int DiamondsValue { get; }

    /// <summary>Does nothing to a troop that is unlocked.</summary>
    void TryUnlock();

    void MarkNotificationAsNew();
    void MarkNotificationAsSeen();
}
