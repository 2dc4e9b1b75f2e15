/*
 * Draws one quest row and hands a tap on it back to its owner. Initialize derives the whole look
 * from the quest's state and stores the id and callback that the claim button uses later, so it
 * must run before the row can be tapped. It also passes the id to the debug component, which can
 * set the quest's progress through the quest service.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>One quest: how far the guild has come, and what it pays.</summary>
public sealed class UIGuildHallQuestItem : Component
{
    Image _paper, _deed;
    Text _descriptionText, _xpRewardText, _tokenRewardText;
    UIProgressBar _progressBar;
    SceneObject _bonusLabelRoot, _rewards, _experience, _claimable, _claimed;
    Button _row;
    CanvasGroup _fade;
    float _claimedAlpha = 0.55f;
    UIDebugGuildQuestItemActions _debugActions;

    UISpawnScaleAnimator? _spawnScaleAnimator;
    string _questId;
    Action<string> _onClaimRequested;

    public void Initialize(GuildQuestInfo quest, GuildQuestDisplayInfo? display, bool isBonus, Action<string> onClaimRequested)
    {
        (_questId, _onClaimRequested) = (quest.QuestId, onClaimRequested);
        // Completed means done but not yet claimed; only then can the row be tapped.
        var isComplete = quest.State == GuildQuestState.Completed;
        // Completion wins over the bonus look, so a finished bonus quest gets the leaf paper but
        // keeps its bonus label.
        _paper.Sprite = isComplete ? "guild-row:leaf" : isBonus ? "guild-row:violet" : "guild-row";
        _deed.Sprite = quest.Requirement is { } trigger ? GuildPictures.Of(trigger) : null;
        _bonusLabelRoot.SetActive(isBonus);
        _descriptionText.Key = display?.Description.Key;
        // The bar's maximum is kept at 1 or more. A target of 0 with progress 5 is drawn as 0 of
        // 1, while the text below still prints the real numbers.
        _progressBar.SetProgress(quest.Target < 1 ? 0 : quest.Progress, Math.Max(1, quest.Target));
        _progressBar.SetKey("guild.count", NumberFormatter.FormatCompared(quest.Progress), NumberFormatter.FormatCompared(quest.Target));
        _xpRewardText.Value = NumberFormatter.FormatExact(quest.XpReward);
        _tokenRewardText.Value = NumberFormatter.FormatExact(quest.TokenReward);

        _rewards.SetActive(quest.State != GuildQuestState.Claimed);

        // Who joined after the quest was done shares its tokens alone.
        _experience.SetActive(quest.XpReward > 0);
        _claimable.SetActive(isComplete);
        _claimed.SetActive(quest.State == GuildQuestState.Claimed);
        _row.Interactable = isComplete;
        _fade.Alpha = quest.State == GuildQuestState.Claimed ? _claimedAlpha : 1;
        _debugActions.Initialize(quest.QuestId);
    }

    /// <summary>
    /// The animator is made on first use and kept, so a refilled row reuses it.
    /// </summary>
    public void PlaySpawnAnimation(int token, float delay) =>
        (_spawnScaleAnimator ??= new UISpawnScaleAnimator(_fade.Object)).Play(token, delay);

    protected override void OnDisabled() => _spawnScaleAnimator?.Stop();

    void BUTTON_Claim() => _onClaimRequested(_questId);
}

/// <summary>For developers: sets how far a quest has come.</summary>
public sealed class UIDebugGuildQuestItemActions : Component
{
    SceneObject _debugRoot;
    TextField _progressInput;
    IGuildQuestService _questService;
    ICheatsService? _cheatsService;
    string _questId;

    void Construct(IGuildQuestService questService, ICheatsService? cheatsService = null) =>
        (_questService, _cheatsService) = (questService, cheatsService);

    public void Initialize(string questId)
    {
        _questId = questId;
        // The cheats service is optional; when it is null the pattern fails and the debug controls
        // stay hidden.
        _debugRoot.SetActive(_cheatsService is { CheatButtonsEnabled: true });
    }

    void BUTTON_DebugSetProgress()
    {
        // Text that is not a whole number within the range of long is ignored.
        if (long.TryParse(_progressInput.Value, out var progress)) _questService.DebugSetProgress(_questId, progress);
    }
}
