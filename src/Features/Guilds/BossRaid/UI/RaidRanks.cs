using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The place at the start of a row: a medal for the first three, a number for the others.</summary>
public sealed class RaidRank : Component
{
    const int Medals = 3;

    /// <summary>Ranks beyond it are shown as a dash.</summary>
    int _last = int.MaxValue;

    Text _rank;
    Image _medal;

    public void Show(int rank)
    {
        var hasMedal = rank is >= 1 and <= Medals;
        _medal.Object.SetActive(hasMedal);
        if (hasMedal) _medal.Sprite = $"ev-medal-{rank}";
        _rank.Object.SetActive(!hasMedal);
        _rank.Value = rank >= 1 && rank <= _last ? $"#{rank}" : "-";
    }
}
