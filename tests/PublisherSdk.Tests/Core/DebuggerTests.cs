/*
 * Tests the debug menu's widgets, the gate that decides whether the menu opens, and the filter in
 * front of the SDK log. Widget checks work on a bare screen, while the other two build a scene;
 * the store there answers within the call, so the gate's result can be read straight afterwards.
 */
using Brimvale.Engine.Platform;
using Zarnok;
using Zarnok.Debugging;
using Screen = Zarnok.Debugging.Screen;

namespace Brimvale.PublisherSdk.Tests.Core;

public sealed class DebuggerTests
{
    [Fact]
    public void RadioButtonsExcludeEachOtherAndAFoldoutHidesOnlyItsOwn()
    {
        var (screen, heard) = (new Screen(), new List<string>());
        // Widgets made until CloseFoldout belong to the foldout, so the label below stays visible
        // when it folds.
        var foldout = screen.OpenFoldout("choices");
        screen.CreateRadioGroup();
        var (one, two) = (screen.RadioButton("", on => heard.Add($"1 {on}")), screen.RadioButton("", on => heard.Add($"2 {on}")));
        screen.CloseFoldout();
        var below = screen.Label("below");

        one.SetValueWithoutCallingCallback(true);
        // Turning the second on switches the first off, whose callback runs before the second's.
        // The silent set above leaves no entry.
        two.SetValue(true);
        foldout.Toggle();

        Assert.Equal(["1 False", "2 True"], heard);
        Assert.Equal([false, false, true, true], new Widget[] { one, two, below, foldout }.Select(widget => widget.IsVisible));
    }

    [Theory]
    [InlineData(AppUpdateStatus.TEST_MODE, null)]
    [InlineData(AppUpdateStatus.SAME_VERSION, "The game version must be higher")]
    [InlineData(AppUpdateStatus.UNKNOWN, "The game isn't found")]
    public void OutsideADevelopmentBuildTheGateAsksTheStore(AppUpdateStatus status, string? refusal)
    {
        using var sdk = new SdkScene(services =>
        {
            services.BindInstance<IStoreInfo>(new StoreInfo(status));
            services.BindInstance(new PublisherHosts(new Uri("http://127.0.0.1:1"), new Device()));
        });
        // Has to be cleared before TryOpen, as the store's answer decides only outside a
        // development build.
        sdk.World.Application.IsDevelopmentBuild = false;
        var debugger = sdk.Get<Debugger>();
        debugger.TryOpen();

        Assert.Equal(refusal == null, debugger.IsOpen);
        Assert.StartsWith(refusal ?? "", debugger.Popup?.message ?? "");
    }

    [Theory]
    [InlineData(LogType.Warning, Module.IAP, false)]
    [InlineData(LogType.Log, Module.IAP, true)]
    [InlineData(LogType.Log, Module.ADS, false)]
    [InlineData(LogType.Log, Module.NONE, true)]
    public void TheLogKeepsWhatItsLevelAndFilterLetThrough(LogType level, Module module, bool isKept)
    {
        using var sdk = new SdkScene();
        var log = sdk.Get<ZarnokLog>();
        log.SetLogLevel(level);
        // Modules start enabled, so one toggle silences ADS; a message must pass both this filter
        // and the level.
        log.ToggleModule((int)Module.ADS);
        log.LogDebug(module, "Tag", "words");

        Assert.Equal(isKept, sdk.Log.Messages.Contains($"Pemberkit/{module}/Tag: words"));
    }

    sealed class StoreInfo(AppUpdateStatus status) : IStoreInfo
    {
        public bool IsSandbox => false;

        public void RequestUpdateStatus(Action<AppUpdateStatus> onAnswer) => onAnswer(status);
    }
}
