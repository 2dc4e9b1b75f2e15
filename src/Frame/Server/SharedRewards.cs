using BackendHttp;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Storage;
using Brimvale.UI.Purchases;

namespace Zarnok.Backend.Server;

/// <summary>Rewards that each of a player's devices could pay. The server lets only one of them.</summary>
public sealed class SharedRewards(BackendServer server, IStoredSettings settings, World world)
{
    const string DeviceKey = "backend.claim_key";
    const float PatienceSeconds = 3;

    /// <summary>To be sent along with a claim. The server says yes again to the device that has had its yes, and to no other.</summary>
    public string ClaimKey
    {
        get
        {
            if (!settings.HasKey(DeviceKey)) settings.SetString(DeviceKey, Guid.NewGuid().ToString("N"));
            return settings.GetString(DeviceKey);
        }
    }

    /// <summary>Ask just before paying. Without an answer it is yes, since the game goes on without a server.</summary>
    public async Task<bool> Take(string reward)
    {
        if (!server.IsOnline) return true;
        var answer = server.Client!.TakeRewardAsync(new TakeRewardReq { Reward = reward, ClaimKey = ClaimKey });
        await Task.WhenAny(answer, world.Scheduler.RealDelay(PatienceSeconds));
        return !answer.IsCompletedSuccessfully || answer.Result.Granted != false;
    }

    /// <summary>The same for a press on a button, with the spinner over the screen if the answer is slow.</summary>
    public Task<bool> Take(string reward, IPanelService panels) => WaitingSpinner.Cover(Take(reward), panels, world);
}
