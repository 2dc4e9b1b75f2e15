using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The place at the start of a row: a medal for the first three, a number for the others.</summary>
public sealed class RaidRank : Component
{
    const int Medals = 3;

    /// <summary>Whoever stands behind it shows no number, and a guild that hasn't fought has a rank beyond it.</summary>
    public const int Last = 999;

    Text _rank;
    Image _medal;

    public void Show(int rank)
    {
        var hasMedal = rank is >= 1 and <= Medals;
        _medal.Object.SetActive(hasMedal);
        if (hasMedal) _medal.Sprite = $"ev-medal-{rank}";
        _rank.Object.SetActive(!hasMedal);
        _rank.Value = rank is >= 1 and <= Last ? $"#{rank}" : "-";
    }
}
