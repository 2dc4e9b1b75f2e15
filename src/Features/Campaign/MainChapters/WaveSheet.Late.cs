/*
 * Adds the late chapters to the stages already read from the first sheet. Load calls
 * AddLateChapters once the loopable stages are known, because the gap before the first late
 * chapter is filled from them. CreateLate then copies an earlier chapter's waves, exchanges units
 * and puts in the surprises.
 */
using System.Globalization;
using Brimvale.Common.Stages;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.GameModes.MainChapters;

// The late chapters, one row each: the waves of an earlier one with other enemies, and surprises of their own.
public sealed partial class WaveSheet
{
    const string LateSheet = "data/chapters/late-chapters.csv";
    const string SurpriseColumn = "Wave ";

    /// <summary>The chapters between the two sheets repeat; the late ones join what repeats after the last.</summary>
    void AddLateChapters(StagesContainer stages)
    {
        // A copy, since the loopable list grows below while the gap must repeat only the stages it
        // held at first.
        var (repeated, firstRepeated) = (stages.LoopableStages.ToList(), stages.Stages.Count);
        CsvParser.Load(content, LateSheet, row =>
        {
            var index = int.Parse(row["Chapter"], CultureInfo.InvariantCulture) - 1;
            // Runs for the first late row alone, as the loopable list has grown after it. With 60
            // stages, of which 51 to 60 repeat, a first late chapter 66 adds 51 to 55 again as
            // chapters 61 to 65.
            while (stages.LoopableStages.Count == repeated.Count && stages.Stages.Count < index)
            {
                stages.Stages.Add(repeated[(stages.Stages.Count - firstRepeated) % repeated.Count]);
            }

            // Later rows must follow one another without a gap or a repeated number.
            if (index != stages.Stages.Count) throw new FormatException($"chapter {index + 1} cannot follow {stages.Stages.Count}");
            // WavesOf counts from 1 and may name any chapter added so far, a late one included.
            var stage = CreateLate(stages.Stages[int.Parse(row["WavesOf"], CultureInfo.InvariantCulture) - 1], row);
            stages.Stages.Add(stage);
            stages.LoopableStages.Add(stage);
            return stage;
        });
    }

    StageInfo CreateLate(StageInfo model, Dictionary<string, string> row)
    {
        // Written as "old=new;old=new"; an empty cell exchanges nothing, and naming the same old
        // unit twice throws.
        var exchanges = row["Exchanges"].Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(exchange => exchange.Split('=', StringSplitOptions.TrimEntries))
            .ToDictionary(pair => ReadUnit(pair[0]), pair => ReadUnit(pair[^1]));
        var known = model.Waves.SelectMany(wave => wave.Subwaves).SelectMany(subwave => subwave.Units);
        // An exchange that would touch no unit is refused, so that a mistyped id does not pass
        // unnoticed.
        if (exchanges.Keys.Except(known).FirstOrDefault() is { } stranger)
        {
            throw new FormatException($"those waves have no '{stranger.Id}' to exchange");
        }

        var stage = new StageInfo();
        // New waves, subwaves and lists, because the model stays in use as a chapter of its own.
        foreach (var wave in model.Waves) stage.Waves.Add(new WaveInfoSO { Subwaves = wave.Subwaves.ConvertAll(Recast) });
        foreach (var (column, units) in row)
        {
            if (units == "" || !column.StartsWith(SurpriseColumn, StringComparison.Ordinal)) continue;

            // A filled "Wave 3" column replaces the last subwave of the third wave. This comes
            // after the exchanges, so surprise units appear just as written.
            var wave = stage.Waves[int.Parse(column[SurpriseColumn.Length..], CultureInfo.InvariantCulture) - 1];
            wave.Subwaves[^1] = new SubWaveInfo { Units = ReadUnits(units) };
        }

        return stage;

        // Each unit is looked up once, so "a=b;b=a" swaps the two; units without an exchange stay.
        SubWaveInfo Recast(SubWaveInfo subwave) =>
            new() { Units = subwave.Units.ConvertAll(unit => exchanges.GetValueOrDefault(unit, unit)) };
    }
}
