/*
 * Saves the ids of the heroes chosen for ranked and friendly matches, and merges two copies of
 * that save. The repository reads the fields and writes them through Change, to which it passes
 * the field by reference. It deals in ids alone; PantheonHeroSelectionService turns the friendly
 * ones into hero definitions.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonHeroSelectionData : BaseData
{
    /// <summary>Only kept: a ranked match is fought by the hero of the chapters.</summary>
    public string? MainModeSelectedPlayerHeroDefinitionId;

    /// <summary>
    /// Empty until a first choice. PantheonHeroSelectionService then writes the default hero here
    /// once the save has loaded.
    /// </summary>
    public string? FriendlyModeSelectedPlayerHeroDefinitionId;
    public string? FriendlyModeSelectedOpponentHeroDefinitionId;

    // The other copy's choice, if it has one
    public override void MergeWith(BaseData data)
    {
        // Only data of this same type can be merged; any other fails at the cast.
        var other = (PantheonHeroSelectionData)data;
        Take(ref MainModeSelectedPlayerHeroDefinitionId, other.MainModeSelectedPlayerHeroDefinitionId);
        Take(ref FriendlyModeSelectedPlayerHeroDefinitionId, other.FriendlyModeSelectedPlayerHeroDefinitionId);
        Take(ref FriendlyModeSelectedOpponentHeroDefinitionId, other.FriendlyModeSelectedOpponentHeroDefinitionId);
    }

    /// <summary>
    /// The other copy wins whenever it has a value: own A and theirs B give B. If theirs is null or
    /// empty, A stays.
    /// </summary>
    static void Take(ref string? own, string? theirs)
    {
        if (!string.IsNullOrEmpty(theirs)) own = theirs;
    }
}

public sealed class PantheonHeroSelectionRepository(IDataHandler handler, PantheonHeroSelectionData data)
    : DataRepository<PantheonHeroSelectionData>(handler, data)
{
    public string? GetMainModeSelectedPlayerHeroDefinitionId() => _data.MainModeSelectedPlayerHeroDefinitionId;

    public void SetMainModeSelectedPlayerHeroDefinitionId(string? heroDefinitionId) =>
        Change(ref _data.MainModeSelectedPlayerHeroDefinitionId, heroDefinitionId);

    public string? GetFriendlyModeSelectedPlayerHeroDefinitionId() => _data.FriendlyModeSelectedPlayerHeroDefinitionId;

    public void SetFriendlyModeSelectedPlayerHeroDefinitionId(string? heroDefinitionId) =>
        Change(ref _data.FriendlyModeSelectedPlayerHeroDefinitionId, heroDefinitionId);

    public string? GetFriendlyModeSelectedOpponentHeroDefinitionId() => _data.FriendlyModeSelectedOpponentHeroDefinitionId;

    public void SetFriendlyModeSelectedOpponentHeroDefinitionId(string? heroDefinitionId) =>
        Change(ref _data.FriendlyModeSelectedOpponentHeroDefinitionId, heroDefinitionId);
}
