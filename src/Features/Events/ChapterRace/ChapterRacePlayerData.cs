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

    /// <summary>Stays when the clock goes back, or a rival would run for all the days until it is right again.</summary>
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime LastUpdateTime;

    /// <summary>Of two with as many stars, the earlier is ahead.</summary>
    [SavedDate(EClock.Server)] public DateTime LastStarCollectedTime;
    public int LastPurpleStarNumberShown = NeverShown;
    public bool IsChasing;
    public bool IsLocalPlayer;

    public int GetProgression() => (int)MathF.Floor(NewPurpleStarsAmount);
}
