using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.ChapterRace;

public sealed class ChapterRacePlayerData
{
    public const int NeverShown = -1;

    public string PlayerId = "";

    /// <summary>A rival's has fractions, which count for nothing.</summary>
    public float NewPurpleStarsAmount;
    public BotType BotType;
    [SavedDate(EClock.Server)] public DateTime LastUpdateTime;

    /// <summary>Of two with as many stars, the earlier is ahead.</summary>
    [SavedDate(EClock.Server)] public DateTime LastStarCollectedTime;
    public int LastPurpleStarNumberShown = NeverShown;
    public bool IsChasing;
    public bool IsLocalPlayer;

    public int GetProgression() => (int)MathF.Floor(NewPurpleStarsAmount);
}
