/*
 * Turns the SDK's callback into a task, then fills a `GameConfig` from the SDK's items. In demo
 * mode the game's own configuration is returned instead.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Definitions;
using Zarnok;

namespace Brimvale.Features.Preloader;

/// <summary>Waits for the publisher's SDK, and makes the configuration of its items, block by block.</summary>
public sealed class ZarnokGameConfigLoader(Pemberkit pemberkit, DefinitionLibrary definitions) : IGameConfigLoader
{
    public async Task<GameConfig> LoadConfigAsync()
    {
        // Exists before the subscription, so a callback that comes at once finds it.
        var started = new TaskCompletionSource();
        pemberkit.SubscribeOnInitFinishedEvent(OnPemberkitInitFinished);
        await started.Task;
        var config = CreateGameConfigInstance();
        return config.AppleValidationConfig.ShowDemoMode ? definitions.Get<GameConfigReference>().GameConfig : config;

        void OnPemberkitInitFinished(PemberkitInitCallbackResult result)
        {
            pemberkit.UnSubscribeOnInitFinishedEvent(OnPemberkitInitFinished);
            started.TrySetResult();
        }
    }

    GameConfig CreateGameConfigInstance()
    {
        var config = new GameConfig();
        // Items are looked up by field type, so a new public field in `GameConfig` is filled
        // without a change here.
        foreach (var block in typeof(GameConfig).GetFields()) block.SetValue(config, pemberkit.GetItemOrDefault(block.FieldType));
        return config;
    }
}
