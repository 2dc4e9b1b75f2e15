/*
 * Builds the StagesContainer for all chapters. Load walks the rows in order, and each row either
 * goes on with the last chapter, wave and subwave or opens the next. It then picks the loopable
 * stages, appends the late chapters and finally gives the container its config and injections.
 * Numbers out of order, malformed groups and unknown units throw instead of being skipped.
 */
using System.Globalization;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>Reads the campaign's stages from the designers' sheet: one row a subwave, its units as "en_gnawer*2;en_slinger*1".</summary>
public sealed partial class WaveSheet(
    ContentFolder content, DefinitionLibrary library, ChaptersConfig chapters, GameConfig config, Container container)
{
    const string Sheet = "data/chapters/waves.csv";

    public StagesContainer Load()
    {
        var stages = new StagesContainer();
        CsvParser.Load(content, Sheet, row =>
        {
            // Each level continues the list of the one before it, so a new chapter starts with
            // empty waves and its first row must say wave 1, subwave 1.
            var stage = Continue(stages.Stages, row, "Chapter");
            var wave = Continue(stage.Waves, row, "Wave");
            var subwave = Continue(wave.Subwaves, row, "Subwave");
            subwave.Units = ReadUnits(row["Units"]);
            return subwave;
        });

        // The first loopable chapter counts from 1: a value of 51 skips 50 stages. AddLateChapters
        // takes a remainder by this list's length, so the list must be filled, and found not
        // empty, before that call.
        stages.LoopableStages = [.. stages.Stages.Skip(chapters.FirstLoopableChapter - 1)];
        if (stages.LoopableStages.Count == 0) throw new ContentException(Sheet, 1, "the sheet ends before the first loopable chapter");
        AddLateChapters(stages);
        stages.SetGameConfig(config);
        container.Inject(stages);
        return stages;
    }

    /// <summary>The list's last item or a new one, as the row's number says.</summary>
    static T Continue<T>(List<T> items, Dictionary<string, string> row, string column) where T : new()
    {
        // With two items, 3 adds one, 2 goes on with the last, and 1 or 4 throws. Zero is refused
        // by itself, as it would match an empty list that has no last item.
        var number = int.Parse(row[column], CultureInfo.InvariantCulture);
        if (number == items.Count + 1) items.Add(new T());
        else if (number != items.Count || number == 0) throw new FormatException($"{column} {number} cannot follow {items.Count}");
        return items[^1];
    }

    /// <summary>
    /// "en_gnawer*2;en_slinger*1" gives three units in that order. An empty cell or a trailing ';'
    /// leaves a group without '*', which ReadGroup refuses.
    /// </summary>
    List<UnitDefinition> ReadUnits(string groups) => [.. groups.Split(';').SelectMany(ReadGroup)];

    IEnumerable<UnitDefinition> ReadGroup(string group)
    {
        if (group.Split('*', StringSplitOptions.TrimEntries) is not [var id, var count])
        {
            throw new FormatException($"'{group}' is no group of units: write it as in 'en_gnawer*2'");
        }

        return Enumerable.Repeat(ReadUnit(id), int.Parse(count, CultureInfo.InvariantCulture));
    }

    UnitDefinition ReadUnit(string id) =>
        library.TryGet<UnitDefinition>(id, out var unit) ? unit : throw new FormatException($"there is no unit '{id}'");
}
