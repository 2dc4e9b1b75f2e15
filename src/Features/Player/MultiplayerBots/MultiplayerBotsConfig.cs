using Brimvale.Common.Players;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.MultiplayerBots;

public sealed class MultiplayerBotsConfig : Definition
{
    static readonly DateTime ReferenceDate = new(2025, 9, 1);

    /// <summary>The text file in <c>data/player</c> that has one name to a line.</summary>
    public string namesSource = "";

    List<DefinitionData> avatarsData = [];
    List<DefinitionData> framesData = [];

    /// <summary>Ids of icons that are prizes. Bots take theirs from before the first of them.</summary>
    List<string> excludedControlAvatars = [];

    public string? GetAvatarFromHash(long hash, DateTime currentDate) => Pick(avatarsData, hash, currentDate);
    public string? GetFrameFromHash(long hash, DateTime currentDate) => Pick(framesData, hash, currentDate);

    /// <summary>Bots get the icons below this index.</summary>
    public int GetMaxAvatarIndex(IReadOnlyList<IPlayerAvatarIconDefinition> avatars) =>
        Math.Max(avatars.TakeWhile(icon => !excludedControlAvatars.Contains(icon.GetDefinitionId())).Count() - 1, 0);

    static string? Pick(List<DefinitionData> entries, long hash, DateTime currentDate)
    {
        var months = Math.Max((currentDate - ReferenceDate).Days / 30, 0);
        var pool = entries.FindAll(entry => entry.UnlockAfterMonths <= months);
        var rest = hash % pool.Sum(entry => entry.ProbabilityPercent);
        foreach (var entry in pool)
        {
            rest -= entry.ProbabilityPercent;
            if (rest <= 0) return entry.Definition;
        }
        return pool.LastOrDefault()?.Definition;
    }
}

/// <summary>An avatar or a frame that bots may wear.</summary>
public sealed class DefinitionData
{
    /// <summary>Its id among the cosmetics.</summary>
    public required string Definition;

    /// <summary>A weight; they need not add up to a hundred.</summary>
    public float ProbabilityPercent;

    public int UnlockAfterMonths;
}
