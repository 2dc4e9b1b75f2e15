using BackendHttp;
using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

/// <summary>Rewards that each of a player's devices could pay. The server lets only one of them.</summary>
public sealed class SharedRewards(BackendServer server, IStoredSettings settings, World world)
{
    const string DeviceKey = "backend.claim_key";
    const float PatienceSeconds = 3;

    /// <summary>Ask just before paying. Without an answer it is yes, since the game goes on without a server.</summary>
    public async Task<bool> Take(string reward)
    {
        if (!server.IsOnline) return true;
        if (!settings.HasKey(DeviceKey)) settings.SetString(DeviceKey, Guid.NewGuid().ToString("N"));
        var answer = server.Client!.TakeRewardAsync(new TakeRewardReq { Reward = reward, ClaimKey = settings.GetString(DeviceKey) });
        await Task.WhenAny(answer, world.Scheduler.RealDelay(PatienceSeconds));
        return !answer.IsCompletedSuccessfully || answer.Result.Granted;
    }
}
