/*
 * Takes rewards from several tracks on two machines, one of them offline, and checks that a reward
 * taken on either is taken on both while the rest still waits. The laptop gets the shared state
 * first and is then restarted without a server. Both go on apart, the laptop is brought back and
 * synced, and the desk is restarted where its state is checked too. CardOf and RoadOf pick out the
 * diamond pass and the first stage of a fund.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using static Brimvale.Common.DailyGift.DailyGiftStatus;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The season pass, a fund, the diamond pass and the calendar on two machines, against the real server.</summary>
public sealed class SharedTracksTests(ServerFixture server) : IClassFixture<ServerFixture>
{
    [Fact]
    public void WhatOneMachineTookIsTakenOnTheOtherAndWhatItLeftStillWaits()
    {
        using var desk = new Machine(server.Host).Start(chaptersWon: 6);
        // The pass is activated before the first Sync, so both machines have the same one and the
        // claim is made on a pass that they share.
        CardOf(desk).ActivateFromReward();
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        laptop.Server = null;
        laptop.Start();

        desk.Game.World.MakeCurrent();
        desk.Get<ISeasonPassService>().ClaimReward(SeasonPassTier.Free, 1);
        RoadOf(desk).TryClaimReward(EFundTrackType.Free, 1);
        CardOf(desk).ClaimDailyReward();
        desk.Get<IDailyGiftService>().SetRewardStatus(0, Claimed);
        desk.Sync();

        laptop.Game.World.MakeCurrent();
        laptop.Get<ISeasonPassService>().SetXP(3);
        RoadOf(laptop).TryClaimReward(EFundTrackType.Free, 2);
        // The files have to be complete before the restart, since the laptop's next start reads
        // from them what it did offline.
        laptop.WaitForFiles();
        laptop.Server = server.Host;
        laptop.Start().Sync();
        desk.Start();

        Assert.All([desk, laptop], machine =>
        {
            // The laptop's own progress must not bring back level 1, which was claimed on the
            // desk.
            Assert.Equal(2, machine.Get<ISeasonPassService>().GetFirstUnclaimedRewardLevel());
            // The desk took level 1 and the laptop level 2, so both are gone and 3 is the first
            // that waits.
            Assert.Equal(3, RoadOf(machine).GetFirstUnclaimedRewardLevel());
            Assert.Equal((false, 29), (CardOf(machine).CanClaimDailyReward, CardOf(machine).RemainingDurationDays));
            Assert.Equal([Claimed, Locked], Enumerable.Range(0, 2).Select(machine.Get<IDailyGiftService>().GetRewardStatus));
            machine.Game.ThrowOnErrors();
        });
    }

    [Fact]
    public void AMachineThatWasLeftBehindBringsTodaysGift()
    {
        using var desk = new Machine(server.Host).Start(chaptersWon: 6);
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        laptop.Server = null;
        laptop.Start();

        desk.Game.World.MakeCurrent();
        desk.Game.MoveClock(days: 1);
        // The clock moves a day at a time, so the desk lives through both days, whereas the laptop
        // later skips three in one step.
        desk.Game.MoveClock(days: 1);
        desk.Sync();
        laptop.Game.World.MakeCurrent();
        laptop.Game.MoveClock(days: 3);
        laptop.WaitForFiles();
        laptop.Server = server.Host;
        laptop.Start().Sync();
        laptop.Game.MoveClockTo(desk.Get<IDateTimeService>().Now.AddDays(1));

        // The first day and the desk's two make three gifts, and the day after adds today's. Those
        // are the indexes 0 to 3, so the first locked one is 4.
        Assert.Equal(4, laptop.Get<IDailyGiftService>().GetFirstLockedRewardIndex());
    }

    [Fact]
    public void WhatAnOfflineMachineEarnedInASeasonIsPaidOnceAfterTheOtherHasEndedIt()
    {
        using var desk = new Machine(server.Host).Start(chaptersWon: 6);
        desk.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        laptop.Server = null;
        laptop.Start();
        laptop.Get<ISeasonPassService>().ActivatePremium();
        // The premium pass has to be on disk as part of the old season before the clock goes 28
        // days on.
        laptop.WaitForFiles();
        laptop.Get<IDateTimeService>().AddHours(28 * 24);

        desk.Game.World.MakeCurrent();
        desk.Game.MoveClock(days: 28);
        desk.Get<ISeasonPassService>().ChangeSeasonAndGetRewards();
        desk.Sync();
        // Read after the desk has ended the season and before the laptop is back, so the amount
        // lacks what the laptop's premium pass still has to bring.
        var (before, season) = (desk.Get<IDiamondsService>().GetAmount(), desk.Get<ISeasonPassService>().GetCurrentSeason());

        laptop.Server = server.Host;
        laptop.Start().Sync();
        desk.Start();

        Assert.All([desk, laptop], machine =>
        {
            var pass = machine.Get<ISeasonPassService>();
            // The laptop's premium pass is worth 200 diamonds here and is paid once. If both
            // machines paid it, the amount would be 400 higher.
            Assert.Equal((before + 200, season), (machine.Get<IDiamondsService>().GetAmount(), pass.GetCurrentSeason()));
            // The premium tier belonged to the season that has ended, so it must not be open in
            // the new one.
            Assert.False(pass.ShouldChangeSeason() || pass.TierIsUnlocked(SeasonPassTier.PremiumTier1));
        });
    }

    /// <summary>
    /// The card has to exist. A missing one would show as a null reference at its first use.
    /// </summary>
    static IGiftCardServiceItem CardOf(Machine machine) => machine.Get<IGiftCardsService>().GetGiftCardItem("diamonds")!;

    static IFundStageServiceItem RoadOf(Machine machine) => machine.Get<IFundsService>().GetFund("road")!.AllStageItems[0];
}
