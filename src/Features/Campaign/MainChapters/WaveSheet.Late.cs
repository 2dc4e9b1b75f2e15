using System.Globalization;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.GameModes.MainChapters;

// The late chapters, one row each: the waves of an earlier one with other enemies, and surprises of their own.
public sealed partial class WaveSheet
{
    const string LateSheet = "data/chapters/late-chapters.csv";
    const string SurpriseColumn = "Wave";

    /// <summary>The chapters between the two sheets repeat; the late ones join what repeats after the last.</summary>
    void AddLateChapters(StagesContainer stages)
    {
        var repeated = stages.LoopableStages.ToList();
        var firstRepeated = stages.Stages.Count;
        CsvParser.Load(content, LateSheet, row =>
        {
            var index = int.Parse(row["Chapter"], CultureInfo.InvariantCulture) - 1;
            var isFirst = stages.LoopableStages.Count == repeated.Count;
            for (var i = stages.Stages.Count; isFirst && i < index; i++) stages.Stages.Add(repeated[(i - firstRepeated) % repeated.Count]);
            if (index != stages.Stages.Count) throw new FormatException($"chapter {index + 1} cannot follow {stages.Stages.Count}");

            var stage = CreateLate(stages.Stages[int.Parse(row["WavesOf"], CultureInfo.InvariantCulture) - 1], row);
            stages.Stages.Add(stage);
            stages.LoopableStages.Add(stage);
            return stage;
        });
    }

    StageInfo CreateLate(StageInfo model, Dictionary<string, string> row)
    {
        var exchanges = row["Exchanges"].Split(';', StringSplitOptions.RemoveEmptyEntries).Select(each => each.Split('=', StringSplitOptions.TrimEntries))
            .ToDictionary(pair => ReadUnit(pair[0]), pair => ReadUnit(pair[^1]));
        var stage = new StageInfo { Waves = [.. model.Waves.Select(wave => new WaveInfoSO { Subwaves = [.. wave.Subwaves.Select(Recast)] })] };
        if (exchanges.Keys.Except(model.Waves.SelectMany(wave => wave.Subwaves).SelectMany(subwave => subwave.Units)).Any())
        {
            throw new FormatException("an exchange names an enemy whom those waves don't have");
        }

        foreach (var (column, units) in row.Where(cell => cell.Value != "" && cell.Key.StartsWith(SurpriseColumn + " ", StringComparison.Ordinal)))
        {
            var wave = stage.Waves[int.Parse(column[SurpriseColumn.Length..], CultureInfo.InvariantCulture) - 1];
            wave.Subwaves[^1] = new SubWaveInfo { Units = ReadUnits(units) };
        }

        return stage;

        SubWaveInfo Recast(SubWaveInfo subwave) => new() { Units = [.. subwave.Units.Select(unit => exchanges.GetValueOrDefault(unit, unit))] };
    }
}
