/*
 * Looks up the text of a guild quest by its trigger type. The rows come either from loading, where
 * OnLoaded throws on a trigger listed twice, or from a sheet, which replaces them all and may
 * repeat a trigger.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>What each guild quest says. Targets and rewards come from the game server.</summary>
public sealed class GuildQuestConfig : Definition, IGuildQuestConfig
{
    public const string TRIGGER_TYPE_HEADER = "TriggerType";
    public const string DESCRIPTION_HEADER = "Description";

    List<Row> _entries = [];

    /// <summary>
    /// The last match wins, so the lowest row of a sheet counts where a trigger is repeated;
    /// without a match the result is null.
    /// </summary>
    public GuildQuestDisplayInfo? GetDisplayInfo(GuildTriggerType triggerType) =>
        _entries.FindLast(row => row.TriggerType == triggerType) is { } found ? new(found.TriggerType, found.Description) : null;

    /// <summary>For designers: takes the quests from a sheet.</summary>
    public void ParseQuestsCsv(ParsedCsv parsedCsv)
    {
        if (parsedCsv.Rows is not { Length: > 0 } rows) return;

        _entries = [];
        foreach (var cells in rows)
        {
            if (!GuildSheets.TryRead(cells, TRIGGER_TYPE_HEADER, out GuildTriggerType trigger)) continue;
            // The translation key is built from the enum member's name, so renaming a member
            // changes the key. Rules is not filled from the sheet and stays null.
            _entries.Add(new Row
            {
                TriggerType = trigger,
                Description = new($"Guilds/Quests/{trigger}", cells.GetValueOrDefault(DESCRIPTION_HEADER)),
            });
        }
    }

    protected override void OnLoaded() => GuildSheets.RequireEachOnce(_entries, row => row.TriggerType);

    sealed class Row
    {
        public GuildTriggerType TriggerType;
        public StringWithTranslation Description = StringWithTranslation.Empty;

        /// <summary>Read by the game server, from this same file.</summary>
        public GuildQuestRules? Rules;
    }
}
