/*
 * Pins down the order in which UIPanelService shows, hides and destroys panels. Tests open trial
 * panels in a PanelWorld, clear Hooks to drop the opening noise, act, and compare the hooks
 * written since. PanelWorld.Open lets transitions finish, whereas Panels.Open, Close and Feed
 * don't, and several tests depend on that difference to act in the middle of one.
 */
using Brimvale.Common.Addressable;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Features.Addressable;
using Brimvale.UI.Panels;

namespace Brimvale.Frame.Tests.Panels;

public sealed class PanelServiceTests : IDisposable
{
    readonly PanelWorld _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void AScreenHidesTheOneBelowOnceOpenAndShowsItAgainBeforeClosing()
    {
        var shop = _test.Open<TrialShop>();
        _test.Hooks.Clear();
        // Stops game time, so the transitions have to run on real time to finish.
        _test.World.Clock.TimeScale = 0;

        var bank = _test.Open<TrialBank>();
        // The new screen starts to show before the old one starts to hide, so the two overlap; the
        // old one is switched off once covered.
        Assert.Equal(["Bank show", "Shop hide", "Shop hidden", "Bank shown"], _test.Hooks);
        Assert.False(shop.Object.ActiveSelf);

        _test.Hooks.Clear();
        List<int> tops = [];
        _test.Panels.OnTopPanelChanged += tops.Add;
        bank.Close();
        // Closing is not immediate: the bank stays on top until the shop below is on its way back.
        // The single entry in tops shows that the change is announced once.
        Assert.True(_test.Panels.IsTopPanelOfType(typeof(TrialBank)));
        _test.Settle();

        Assert.Equal(["Shop show", "Shop shown", "Bank hide", "Bank hidden"], _test.Hooks);
        Assert.Equal([shop.Object.Id], tops);
        Assert.True(bank.IsDestroyed);
    }

    [Fact]
    public void TabsAreReusedKeepTheirDataAndComeBackWholeWithTheirHall()
    {
        var hall = _test.Open<TrialHall>();
        var data = new TrialData();
        var shop = _test.Open<TrialShop>(hall.Object, data);
        _test.Hooks.Clear();

        _test.Open<TrialBank>(hall.Object);
        // Tabs of one hall swap the other way round from screens: the old one starts to hide
        // first.
        Assert.Equal(["Shop hide", "Bank show", "Shop hidden", "Bank shown"], _test.Hooks);
        Assert.Same(shop, _test.Open<TrialShop>(hall.Object));
        Assert.Same(data, shop.Data);

        _test.Hooks.Clear();
        // Opening the tab that is already shown must do nothing, not even replay its hooks.
        _test.Open<TrialShop>(hall.Object);
        Assert.Empty(_test.Hooks);

        // Leaves the tab hidden by its own transition. When the screen over the hall closes, the
        // tab must come back open and at full alpha, whatever that transition left behind.
        shop.Hide(useTransition: true);
        _test.Settle();
        _test.Open<TrialBank>().Close();
        _test.Settle();
        Assert.Equal((EUIPanelState.Opened, 1f), (shop.PanelState, shop.GetComponent<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void PanelsThatCloseTogetherAllGoAndTheScreenBelowStays()
    {
        var hall = _test.Open<TrialHall>();
        AUIPanel[] above = [_test.Open<TrialShop>(), _test.Open<TrialBank>(), _test.Open<TrialNotice>()];

        // Closed from the top down with no frame in between, so each close begins while the one
        // before is still running.
        foreach (var panel in Enumerable.Reverse(above)) panel.Close();
        _test.Settle();

        Assert.All(above, panel => Assert.True(panel.IsDestroyed));
        Assert.Equal(EUIPanelState.Opened, hall.PanelState);
    }

    [Fact]
    public void ScreensOpenedInHasteLeaveOnlyTheLastVisible()
    {
        _test.Open<TrialHall>();
        _test.Open<TrialShop>().Close();
        // Opened again while the first shop is still closing, and covered by the bank without a
        // pause.
        _test.Panels.Open<TrialShop>();
        _test.Open<TrialBank>();

        // Inactive panels are left out of this search, so covered ones may still exist.
        Assert.IsType<TrialBank>(Assert.Single(_test.World.FindAll<TrialPanel>()));
    }

    [Fact]
    public void EscapePressesTheTopPanelsOwnButtonOnceAndATabLeavesItToItsHall()
    {
        var hall = _test.Open<TrialHall>();
        _test.Open<TrialShop>(hall.Object);
        _test.Open<ITrialNotice>();
        _test.Hooks.Clear();

        _test.Feed(InputEvent.Back());
        // The second press arrives while the notice is closing. It must neither press the button
        // again nor reach the hall.
        _test.Feed(InputEvent.Back());
        _test.Settle();
        Assert.Equal(["Notice button", "Notice hide", "Notice hidden"], _test.Hooks);

        // The tab on top has no button of its own, so the press goes to the hall's back button,
        // whose Close takes effect within this one frame.
        _test.Feed(InputEvent.Back());
        Assert.True(hall.IsDestroyed);
    }

    [Fact]
    public void EscapeDoesNothingWhileSomethingCoversThePanel()
    {
        var notice = _test.Open<TrialNotice>();
        var shield = _test.World.CreateObject("shield");
        // Sorted above the panel and blocking the pointer, so the close button couldn't be tapped;
        // escape has to respect that too.
        shield.AddComponent(new Canvas { SortingOrder = 20000 });
        _test.World.CreateObject("blocker", shield).AddComponent(new Box { BlocksPointer = true });

        _test.Feed(InputEvent.Back());

        Assert.Equal(EUIPanelState.Opened, notice.PanelState);
    }

    [Fact]
    public void DisposeClosesEverythingGivesTemplatesBackAndLeavesTheServiceUsable()
    {
        var assets = (AddressableService)_test.Container.Resolve<IAddressableService>();
        var notice = _test.Container.Resolve<ContentCatalog>().Template("any-name");
        _test.Open<TrialShop>();
        _test.World.RunUntil(_test.Panels.OpenAsync<ITrialNotice>());
        // One use is the open notice, the other comes from the shop, whose template names
        // "any-name" as a related panel.
        Assert.Equal(2, assets.UsageCount(notice));

        _test.Panels.Dispose();
        _test.Settle();

        Assert.Empty(_test.World.FindAll<TrialPanel>(includeInactive: true));
        Assert.Equal(0, assets.UsageCount(notice));
        Assert.Equal(EUIPanelState.Opened, _test.Open<TrialBank>().PanelState);
    }

    [Fact]
    public void PanelsThatGoWithTheirSceneHearThatTheyHide()
    {
        var hall = _test.Open<TrialHall>();
        _test.Open<TrialShop>(hall.Object);
        _test.Hooks.Clear();

        _test.World.FindAll<RootPanel>().Single().Object.Destroy();
        _test.Settle();

        // The tab hears of it before its hall. No "hidden" follows, because the objects are gone
        // before a transition could end.
        Assert.Equal(["Shop hide", "Hall hide"], _test.Hooks);
    }

    [Fact]
    public void AnUnknownPanelIsRefusedByName()
    {
        Assert.False(_test.Panels.CanOpen<IComparable>());
        Assert.Contains("IComparable not mapped", Assert.Throws<InvalidOperationException>(() => _test.Panels.Open<IComparable>()).Message);
    }
}
