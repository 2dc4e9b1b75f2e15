using Brimvale.Common.Cheats;
using Brimvale.Common.Mining;

namespace Brimvale.Features.Mining;

/// <summary>
/// Offers cheats that set tool amounts, dig rows through the same owed-rows path the mine itself
/// uses, and show the config's summary.
/// </summary>
public sealed class MiningCheats(IMiningService mine, IMiningToolsService tools, MiningConfig config) : ICheatPage
{
    const int Rows = 25;

    public string Title => "Mine";

    public IEnumerable<Cheat> GetCheats()
    {
        foreach (var tool in Enum.GetValues<MiningToolType>())
        {
            // The service only takes differences, so the current amount is read again at the
            // moment of the change.
            yield return CheatNumber.Whole($"{tool}s", tools.GetMiningToolAmount(tool),
                amount => tools.IncreaseMiningToolAmount(tool, amount - tools.GetMiningToolAmount(tool)));
        }

        if (mine.GetMiningBlocks().Count > 0) yield return new CheatButton($"Dig {Rows} rows, from {mine.GetDepth()} m", Dig);
        foreach (var line in config.Summarise()) yield return new CheatNote(line);
    }

    void Dig()
    {
        // FinishDigging digs what is owed, so the debt comes first.
        mine.OweRows(Rows);
        mine.FinishDigging();
    }
}
