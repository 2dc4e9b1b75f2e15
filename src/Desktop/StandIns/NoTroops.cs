using Brimvale.Common.Pantheon;

namespace Brimvale.Desktop.StandIns;

sealed class NoTroops : IPantheonUnitsService
{
    public IReadOnlyList<IPantheonUnitServiceItem> AllUnits => [];

    public IPantheonUnitServiceItem? GetUnitServiceItem(string unitDefinitionId, bool logErrorIfNotFound = true) => null;
}
