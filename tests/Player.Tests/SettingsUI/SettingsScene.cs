/*
 * Builds the settings screen over an in-memory save and a driver that acts as the player. Texts,
 * localization, haptics, audio and panels come from their real installers, while the remaining
 * services are fakes made by Fake. Each fake records its calls in Calls and looks its result up in
 * Answers at the moment of the call, so a test may change an answer at any time. The constructor
 * binds everything before it starts the container, and loads the data last.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.Ads;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.Migration;
using Brimvale.Common.Notifications;
using Brimvale.Common.PanelService;
using Brimvale.Common.PatchNote;
using Brimvale.Common.Popups;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Purchases;
using Brimvale.Common.Server;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Audio;
using Brimvale.Features.Haptics;
using Brimvale.Features.Localization;
using Brimvale.UI.Panels;

namespace Brimvale.Player.Tests.SettingsUI;

/// <summary>The settings over the real sound, haptics and texts; other services note their calls and answer as the test says.</summary>
public sealed class SettingsScene : IDisposable
{
    public const string UserId = "7f3a92c1-5b0e-4d6a-9c18-3e2f8a4b7d60";

    readonly Container _container;

    /// <summary>
    /// Passing the same saves dictionary to a second scene imitates a restart. The language given
    /// here is the system's, which a saved choice overrides.
    /// </summary>
    public SettingsScene(bool allFeatures = false, Dictionary<string, string>? saves = null, LanguageCode language = LanguageCode.English)
    {
        Player = new InterfaceDriver(World);
        _container = ProgramContainer.Create(World);
        _container.BindInstance(new SystemLanguage(language));
        _container.BindInterfaces<InMemoryDataHandler>().FromMethod(_ => InMemoryDataHandler.Create(saves));
        _container.Install<TextsInstaller>();
        _container.Install<LocalizationInstaller>();
        _container.Install<HapticInstaller>();
        _container.Install<AudioInstaller>();
        _container.Install<PanelServiceInstaller>();
        _container.BindInstance(Fake<IGameFlowService>());
        _container.BindInstance(Fake<IServerService>());
        _container.BindInstance(Fake<IPopupTextMessageService>());
        // This has to come before Start, and without it the optional services remain unbound,
        // which is how a game lacking them is tested.
        if (allFeatures) BindOtherFeatures();
        _container.Start();
        Get<IDataHandler>().LoadAllData();
    }

    public World World { get; } = new();
    public InterfaceDriver Player { get; }

    /// <summary>The calls that other services got, with their arguments.</summary>
    public List<(string Name, object?[] Arguments)> Calls { get; } = [];

    /// <summary>What other services return, by the name of the method.</summary>
    public Dictionary<string, object> Answers { get; } = new()
    {
        ["GetUserId"] = UserId,
        ["IsLoggedIn"] = false,
        ["GetLoginType"] = ELoginType.Google,
        ["get_IsReachable"] = true,
        ["AreNotificationsEnabled"] = false,
        ["IsFeatureEnabled"] = true,
        ["AccurateDatesForForm"] = true,
        ["get_DiscordLink"] = "https://chat.example/brimvale",
    };

    public T Get<T>() where T : class => _container.Resolve<T>();

    public int Count(string call) => Calls.Count(made => made.Name == call);

    /// <summary>
    /// Throws if the call was not made, or if its last occurrence does not have exactly one
    /// argument of type T. Null arguments are skipped.
    /// </summary>
    public T LastArgument<T>(string call) => Calls.Last(made => made.Name == call).Arguments.OfType<T>().Single();

    public void Open<T>()
    {
        Get<IPanelService>().Open<T>();
        Settle();
    }

    public void Press(string name)
    {
        Player.Press(name);
        Settle();
    }

    /// <summary>
    /// Gives panels and spinners time to open or close; without it the next press could meet a
    /// panel that is still on its way.
    /// </summary>
    public void Settle() => World.Run(0.6f);

    public void Dispose()
    {
        // The container goes first because its services were built over the world.
        _container.Dispose();
        World.Dispose();
    }

    void BindOtherFeatures()
    {
        // A fake serves as an answer here: whoever asks for Config gets an object that records and
        // answers in the same way.
        Answers["get_Config"] = Fake<IMigrationConfig>();
        Answers["get_NeedsNoConsent"] = false;
        _container.BindInstance(Fake<IAccountService>());
        _container.BindInstance(Fake<IAdsService>());
        _container.BindInstance(Fake<IIAPRestoreService>());
        _container.BindInstance(Fake<INotificationAuthorizationService>());
        _container.BindInstance(Fake<IFormPopupService>());
        _container.BindInstance(Fake<IPatchNoteService>());
        _container.BindInstance(Fake<IMigrationService>());
    }

    T Fake<T>() where T : class => Answering.As<T>((method, arguments) =>
    {
        Calls.Add((method, arguments));
        // A method without an entry returns null, so one that has to return a value needs an
        // answer first.
        return Answers.GetValueOrDefault(method);
    });
}
