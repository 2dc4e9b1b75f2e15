/*
 * Links Apple, Google and Facebook identities while the test class itself plays the platform's
 * sign-in, the HTTP adapter and the handler that decides on merges. A test sets the fields that
 * hold the wanted answers, starts linking and steps the World until the task has ended. SendAsync
 * answers by the request's path and notes the account calls, so a test can compare the whole
 * sequence. Which user the server session ends up with follows from the uid inside the tokens that
 * TokenOf builds.
 */
using System.Buffers.Text;
using System.Collections.Concurrent;
using System.Text;
using BackendHttp;
using Brimvale.Engine.Injection;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests;

/// <summary>The platforms' providers, between a platform and a server that are both made up: ours takes no platform's token.</summary>
public sealed class SignInProviderTests : IPlatformSignIn, IHttpAdapter, IBackendAccountMergeHandler
{
    /// <summary>
    /// Account calls in the order they were made, without the common start of the path:
    /// "/v2/account/link/google" is kept as "link/google".
    /// </summary>
    readonly ConcurrentQueue<string> _calls = new();
    LinkResult _playersAnswer = LinkResult.Success;
    AccountMergeOption _decision;
    /// <summary>
    /// When set, link requests are answered with a conflict, as if the identity belonged to another
    /// account.
    /// </summary>
    bool _isTaken;
    int _signIns;

    public event Action? Revoked;

    public ESignInPlatform Platform { get; private set; }
    public string? Token { get; private set; }

    /// <summary>
    /// A null decision means that the identity is free; a null linkedUser means that nothing gets
    /// linked and the user stays "device". With Google and KeepOther, link/google meets the
    /// conflict, authenticate/google brings the token of user "google", and after the merge that
    /// user is the current one. KeepCurrent makes the same kinds of calls but stays with "device",
    /// and a player who cancels the sign-in causes no call.
    /// </summary>
    [Theory]
    [InlineData(ESignInPlatform.Google, LinkResult.Success, null, "device", "link/google")]
    [InlineData(ESignInPlatform.Google, LinkResult.Cancel, null, null, "")]
    [InlineData(ESignInPlatform.Google, LinkResult.Success, AccountMergeOption.Cancel, null, "link/google authenticate/google")]
    [InlineData(ESignInPlatform.Google, LinkResult.Success, AccountMergeOption.KeepOther, "google",
        "link/google authenticate/google merge")]
    [InlineData(ESignInPlatform.Apple, LinkResult.Success, AccountMergeOption.KeepOther, "apple", "link/apple authenticate/apple merge")]
    [InlineData(ESignInPlatform.Apple, LinkResult.Fail, null, null, "")]
    [InlineData(ESignInPlatform.Facebook, LinkResult.Success, AccountMergeOption.KeepCurrent, "device",
        "link/facebook authenticate/facebook merge")]
    public void LinkingMakesOnlyTheCallsItNeeds(
        ESignInPlatform platform, LinkResult answer, AccountMergeOption? decision, string? linkedUser, string calls)
    {
        (Platform, _playersAnswer, _isTaken, _decision) = (platform, answer, decision != null, decision ?? default);
        using var world = new World();
        using var services = Services(world);
        var server = services.Resolve<BackendServer>();
        // The order must match the numbers of ESignInPlatform, because the result is looked up
        // with providers[(int)platform].
        BackendAuthProvider[] providers =
            [services.Create<AppleAuthProvider>(), services.Create<GooglePlayAuthProvider>(), services.Create<FacebookAuthProvider>()];
        server.StartServer("label", providers);
        world.RunUntil(world.Scheduler.Until(() => server.IsOnline));
        // Starting the server makes calls through the same adapter; they are dropped so that only
        // those of linking are compared.
        _calls.Clear();

        var linking = platform switch
        {
            ESignInPlatform.Apple => server.LinkProvider<AppleAuthProvider>(this),
            ESignInPlatform.Google => server.LinkProvider<GooglePlayAuthProvider>(this),
            _ => server.LinkProvider<FacebookAuthProvider>(this),
        };
        world.RunUntil(world.Scheduler.Until(() => linking.IsCompleted));

        Assert.Equal((linkedUser != null, linkedUser ?? "device"), (providers[(int)platform].IsLinked(), server.UserId));
        Assert.Equal(calls, string.Join(' ', _calls));
        // Neither the player's id on the platform nor the token made from it may show up in the
        // log.
        Assert.DoesNotContain(((MemoryLog)world.Log).Messages, line => line.Contains("secret") || line.Contains(TokenOf("secret")));
    }

    [Fact]
    public void ARevokedAppleIdentityIsAskedForAgain()
    {
        using var world = new World();
        using var services = Services(world);
        var apple = services.Create<AppleAuthProvider>();
        services.Resolve<BackendServer>().StartServer("label", [apple]);

        // The second link must reuse the identity from the first, so the total stays at 1 until
        // Revoked is raised.
        Assert.Equal([1, 1], [SignInsAfterLinking(), SignInsAfterLinking()]);
        Revoked!();
        Assert.Equal(2, SignInsAfterLinking());

        // Returns the total of sign-ins so far, not the number that this one link caused.
        int SignInsAfterLinking()
        {
            var linking = apple.Link();
            world.RunUntil(world.Scheduler.Until(() => linking.IsCompleted));
            return _signIns;
        }
    }

    Container Services(World world)
    {
        var services = ProgramContainer.Create(world);
        // Requests end in SendAsync of this class, so nothing listens at the address and nothing
        // needs to. The Info level makes the search for secrets cover the messages of that level
        // too.
        services.BindInstance(BackendServerSettings.For(new Uri("http://127.0.0.1:1"), "key") with
        {
            NewAdapter = _ => this,
            LogLevel = BackendLog.LogLevel.Info,
        });
        services.BindInstance<IPlatformSignIn>(this);
        services.Install<Features.Server.BackendServerInstaller>();
        return services;
    }

    bool IPlatformSignIn.Init(params string[] permissions) => true;
    void IPlatformSignIn.Update() { }
    void IPlatformSignIn.SignOut() => Token = null;
    Task<bool> IPlatformSignIn.IsAuthorized(string userId) => Task.FromResult(true);

    /// <summary>
    /// The assignment inside the call also sets Token, and does so even when the player's answer is
    /// Cancel or Fail.
    /// </summary>
    Task<PlatformIdentity> IPlatformSignIn.SignIn(bool isQuick)
    {
        _signIns++;
        return Task.FromResult(new PlatformIdentity(_playersAnswer, "secret", Token = TokenOf("secret")));
    }

    Task<AccountMergeOption> IBackendAccountMergeHandler.MergeAccounts(BackendHttpClient current, BackendHttpClient other) =>
        Task.FromResult(_decision);

    /// <summary>
    /// An authenticate path gets a token whose user is its last segment, so "authenticate/apple"
    /// signs in "apple". A link gets 409 while the identity is taken; whatever remains, such as a
    /// merge, succeeds with an empty object.
    /// </summary>
    Task<HttpAnswer> IHttpAdapter.SendAsync(HttpCall call)
    {
        var path = call.Uri.AbsolutePath;
        if (path.StartsWith("/v2/account/")) _calls.Enqueue(path["/v2/account/".Length..]);
        return Task.FromResult(path.Contains("/authenticate/") ? new HttpAnswer(200, $$"""{"token":"{{TokenOf(path.Split('/')[^1])}}"}""")
            : path.Contains("/link/") && _isTaken ? new HttpAnswer(409, """{"code":6}""")
            : new HttpAnswer(200, "{}"));
    }

    string IHttpAdapter.GetCookieString(Uri address) => "";
    void IDisposable.Dispose() { }

    /// <summary>
    /// Has the three parts of a JSON Web Token, of which only the middle one carries data; the
    /// outer two are fillers. Its exp lies far ahead, so the token does not run out during a test.
    /// </summary>
    static string TokenOf(string user) =>
        $"a.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes($$"""{"uid":"{{user}}","exp":4102444800}"""))}.b";
}
