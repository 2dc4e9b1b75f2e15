/*
 * Shows the guild's own result in the raid: a ranking of members by damage, the tokens earned so
 * far, and what the next level would add. On opening, RefreshLocal fills the ranking or puts up a
 * notice, and FillLocalRewards works out levels and tokens from the shown raid and the rewards
 * service. Both depend on IsOver, because a finished raid is shown as a result and promises
 * nothing more. The scroller marks the local player's row and fills each row from one member's
 * score.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>What the guild has earned in the raid, what the next level adds, and who did how much for it.</summary>
public sealed class UIGuildBossRaidLocalLeaderboardScreen : UIPanel, IUIGuildBossRaidLocalLeaderboardScreen
{
    UIListNotice _localEmpty;
    RecycledList _list;
    Template _localRankItem, _separatorItem;
    Text _totalGuildToken, _totalHeroToken, _nextGuildToken, _nextHeroToken;

    /// <summary>One for each of the boss's looks.</summary>
    List<SceneObject> _levelBgs = [];

    Text _levelText, _nextText, _infoText;

    IGuildBossRaidLeaderboardService _places;
    IGuildBossRaidRewardsService _rewards;
    IGuildBossRaidService _raid;
    UIGuildBossRaidPlayerWithRankScroller _localScroller;

    // Until the next raid begins, this is the result of the last one.
    bool IsOver => _raid.GetShownRaid().State == EGuildBossRaidState.Finished;

    void Construct(IGuildBossRaidLeaderboardService places, IInstantiator instantiator, IGuildBossRaidRewardsService rewards,
        IGuildBossRaidService raid)
    {
        (_places, _rewards, _raid) = (places, rewards, raid);
        _localScroller = new UIGuildBossRaidPlayerWithRankScroller(_list, _localRankItem, _separatorItem, instantiator);
    }

    public override void OnShowStart()
    {
        RefreshLocal();
        FillLocalRewards();
    }

    public void RefreshLocal()
    {
        // While the raid runs, a single fighter still gets a notice, so two are needed to hide it;
        // once it is over, one is enough. An empty list gives the other text in both cases.
        if (_places.LocalLeaderboardItems.Count > (IsOver ? 0 : 1)) _localEmpty.Hide();
        else _localEmpty.ShowEmpty(_places.LocalLeaderboardItems.Count == 0 ? "raid.rewards.empty" : "raid.rewards.alone");
        _localScroller.UpdateItems(_places.LocalLeaderboardItems);
    }

    public void FillLocalRewards()
    {
        var raid = _raid.GetShownRaid();
        // Two counts that can differ: defeated drives the level and the next reward, paid drives
        // the total.
        var (defeated, paid) = (Math.Max(0, raid.GetDefeatedBossCount()), raid.GetPaidBossCount());
        // The level after the last defeated one, kept within the raid. With 10 levels, 3 defeated
        // give 4 and 10 defeated stay at 10; a count of 0 still gives 1.
        DisplayBossLevel(Math.Min(defeated + 1, Math.Max(1, raid.BossCount)), raid.BossID);
        Fill(_totalGuildToken, _nextGuildToken, _rewards.GetGuildToken);
        Fill(_totalHeroToken, _nextHeroToken, _rewards.GetHeroToken);

        // There is none after the last, and none adds to what a former guild pays that has come further.
        var addsSomething = !IsOver && !raid.IsBeaten && paid <= defeated;
        // Fill has written the next amounts in any case; here they are hidden when there is
        // nothing to promise.
        foreach (var next in new[] { _nextText, _nextGuildToken, _nextHeroToken }) next.Object.SetActive(addsSomething);
        _infoText.Key = IsOver ? "raid.timer.finished" : "raid.rewards.info";

        void Fill(Text total, Text next, Func<int, int> countTokens)
        {
            total.Value = NumberFormatter.FormatExact(countTokens(paid));
            // countTokens gives the sum up to a level, so one level's share is a difference. If 3
            // levels make 300 and 4 make 450, this shows +150.
            next.Value = "+" + NumberFormatter.FormatExact(countTokens(defeated + 1) - countTokens(defeated));
        }
    }

    void DisplayBossLevel(int level, int bossID)
    {
        // Counts how many thresholds the level has reached, provided that they ascend. With 5 and
        // 10, level 4 gives 0, level 5 gives 1 and level 10 gives 2.
        var look = UIGuildBossRaidLevelDisplayer.CalculateBossIndex(level, _raid.Config.GetLevelsOfLooks(bossID));
        // If there are more looks than backgrounds, the last background serves for the rest, so
        // one is always shown when the list isn't empty.
        foreach (var (index, badge) in _levelBgs.Index()) badge.SetActive(index == Math.Min(look, _levelBgs.Count - 1));
        _levelText.Value = $"{level}";
        _nextText.SetKey("raid.rewards.next", level);
    }
}

public sealed class UIGuildBossRaidPlayerWithRankScroller(RecycledList list, Template row, Template separator, IInstantiator instantiator)
    : GuildRankScroller<IGuildMemberWithBossScore, UIBossPlayerWithRankItem>(list, row, separator, instantiator)
{
    /// <summary>
    /// The profile itself knows whether it is the local player's, so no service is needed here.
    /// </summary>
    protected override bool IsOwn(IGuildMemberWithBossScore member) => member.GuildMember.GetProfile().GetUserInfo().IsLocalPlayer;
    protected override void Fill(UIBossPlayerWithRankItem row, IGuildMemberWithBossScore member) => row.Initialize(member);
}

/// <summary>A member of the guild and the damage that he has done to the boss.</summary>
public sealed class UIBossPlayerWithRankItem : Component
{
    RaidRank _rank;
    Image _paper;
    Text _scoreText, _playerName;
    UIPlayerAvatarWithFrame _newAvatarWithFrame;
    IGuildPanelHandler _panels;
    /// <summary>
    /// Set by Initialize; the layout and the click both read it, so a click opens the member whom
    /// the row shows at that moment.
    /// </summary>
    IGuildMemberWithBossScore _playerRaidData;

    void Construct(IGuildPanelHandler panels) => _panels = panels;

    public void Initialize(IGuildMemberWithBossScore member)
    {
        _playerRaidData = member;
        UpdateLayout();
    }

    public void UpdateLayout()
    {
        var user = _playerRaidData.GuildMember.GetProfile().GetUserInfo();
        _rank.Show(_playerRaidData.Rank);
        // The row's paper depends on the member's role and on whether he is the local player.
        _paper.Sprite = UIGuildRole.RowOf(_playerRaidData.GuildMember.GetRole(), user.IsLocalPlayer);
        // The score is formatted as it comes, without a conversion from parts of the boss's
        // health.
        _scoreText.Value = BossHealthFormatter.FormatDamage(_playerRaidData.Score);
        _playerName.ShowPlayerName(user);
        _newAvatarWithFrame.ShowPlayer(user);
    }

    Task BUTTON_ItemClicked() => _panels.OpenUserInfoView(_playerRaidData.GuildMember.GetProfile().GetUserInfo());
}
