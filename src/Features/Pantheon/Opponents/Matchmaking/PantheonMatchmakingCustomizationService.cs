/*
 * Supplies the name, scores, avatar and frame by which matchmaking presents the player and the
 * opponent. Each is made once and kept until ResetSessionCustomization clears both.
 * CreateBotCustomizationInfo is meant to run before GetBotCustomizationInfo, which otherwise logs
 * an error and makes an opponent itself. The opponent's looks are generated from the id of the
 * snapshot's source, or from a random id if there is none.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Pantheon.Opponents;

public sealed class PantheonMatchmakingCustomizationInfo(string name, long rankingScore, long blueStarsAmount,
    IPlayerAvatarDefinition? avatar, IPlayerFrameDefinition? frame)
    : PlayerCustomizationInfo(avatar, frame), IPantheonMatchmakingCustomizationInfo
{
    public string Name => name;
    public long RankingScore => rankingScore;
    public long BlueStarsAmount => blueStarsAmount;
}

public sealed class PantheonMatchmakingCustomizationService(IPantheonSeasonService season, IBlueStarsService blueStars,
    IUserInfoService users, ICustomizationService wardrobe, IPantheonBotSnapshotService snapshots, IMultiplayerBotsService bots,
    IPantheonService pantheon, ITutorialService tutorial, ILocalizationService texts, IDateTimeService time, IRandom random, ILog log)
    : IPantheonMatchmakingCustomizationService
{
    /// <summary>The source of a snapshot for which nobody was found.</summary>
    const string Nobody = "|";

    /// <summary>
    /// Kept because an opponent's id and glory can be random: made anew, they could change between
    /// two calls.
    /// </summary>
    PantheonMatchmakingCustomizationInfo? _player, _bot;

    public void ResetSessionCustomization() => (_player, _bot) = (null, null);

    public IPantheonMatchmakingCustomizationInfo GetLocalPlayerCustomizationInfo()
    {
        if (_player != null) return _player;
        var (user, look) = (users.GetPlayerUserInfo(), wardrobe.GetPlayerCustomizationInfo());
        var name = user.Name != "" ? user.Name : texts.GetTranslation("events.you");
        // What is chosen in the wardrobe goes before the user's info, separately for avatar and
        // frame.
        return _player = new(name, season.Score, blueStars.GetAmount(),
            look?.GetAvatarDefinition() ?? user.GetAvatarDefinition(), look?.GetFrameDefinition() ?? user.GetFrameDefinition());
    }

    public IPantheonMatchmakingCustomizationInfo GetBotCustomizationInfo()
    {
        if (_bot != null) return _bot;
        log.Error("BotCustomizationInfo is null, this should not happen");
        return CreateBotCustomizationInfo(GloryNearOwn());
    }

    /// <summary>
    /// Once an opponent exists, targetScore is ignored until the next reset.
    /// </summary>
    public IPantheonMatchmakingCustomizationInfo CreateBotCustomizationInfo(long targetScore)
    {
        if (_bot != null) return _bot;
        var identity = bots.GenerateBotInfo(ResolveBotSeedUserId(), time.ServerNow);
        // Until the tutorial match is completed, the opponent has a fixed name and no glory,
        // whatever the snapshot says; avatar and frame are still the generated ones.
        var (name, score) = tutorial.GetPantheonGameplayCompleted()
            ? (identity.Name, snapshots.CurrentSnapshot?.Glory ?? GloryNearOwn())
            : (texts.GetTranslation(pantheon.TutorialBotName), 0);
        return _bot = new(name, score, targetScore, identity.CustomizationAvatarDefinition, identity.CustomizationFrameDefinition);
    }

    /// <summary>
    /// Up to a tenth away from the player's score: 2000 gives about 1800 to 2200, and 0 gives 0.
    /// </summary>
    long GloryNearOwn() => (long)random.Range(0.9f * season.Score, 1.1f * season.Score);

    // A lone player meets somebody new every time.
    string ResolveBotSeedUserId() =>
        snapshots.CurrentSnapshot?.SourceUserId is { Length: > 0 and var length } id && (length > 1 || id != Nobody) ? id : NewId();

    /// <summary>
    /// The bytes come from the injected random source, not from Guid.NewGuid, so the id depends on
    /// that source alone.
    /// </summary>
    string NewId()
    {
        var bytes = new byte[16];
        for (var i = 0; i < bytes.Length; i++) bytes[i] = (byte)random.Next(256);
        return new Guid(bytes).ToString();
    }
}
