/*
 * Checks how ServerOptions reads arguments and environment variables, and the exact sentence with
 * which it refuses what it can't use. One test feeds it a single mistake at a time, the other
 * mixes both sources to see which one wins.
 */
namespace Brimvale.GameServer.Tests;

public sealed class ServerOptionsTests
{
    /// <summary>
    /// A * in a sentence stands for any text, where the wording comes from elsewhere or is long.
    /// </summary>
    [Theory]
    [InlineData("--certifcate server.pem", "There is no setting --certifcate.")]
    [InlineData("BRIMVALE_SERVER_CERTIFCATE=server.pem", "There is no setting BRIMVALE_SERVER_CERTIFCATE.")]
    [InlineData("server.pem", "'server.pem' is no setting.")]
    [InlineData("--certificate-key server.pem", "--certificate-key needs a --certificate.")]
    [InlineData("--certificate", "--certificate needs a value.")]
    [InlineData("--certificate --sign-ins 5", "--certificate needs a value.")]
    [InlineData("--certificate missing.pem", "--certificate missing.pem can't be used: *missing.pem*")]
    [InlineData("--live missing", "--live: there is no folder missing.")]
    [InlineData("--live .", "--live: there is no live-*.json in ..")]
    [InlineData("--database Hots=db;Password=secret", "--database must be a connection string such as Host=*")]
    [InlineData("--database server.db", "--database must be a connection string such as Host=*")]
    [InlineData("--database Username=brimvale", "--database must be a connection string such as Host=*")]
    [InlineData("--debug-calls=yes", "--debug-calls takes no value.")]
    [InlineData("--address 127.0.0.1", "--address must be an address and its port, *")]
    [InlineData("--sign-ins many", "--sign-ins must be a whole number from 1, *")]
    [InlineData("--proxy 10.0.0.1,proxy", "--proxy takes addresses *")]
    public void WhatCannotBeMeantIsSaid(string given, string sentence)
    {
        var isVariable = given.StartsWith("BRIMVALE", StringComparison.Ordinal);
        var refusal = Assert.Throws<OptionException>(() =>
        {
            var options = new ServerOptions(isVariable ? [] : given.Split(' '),
                isVariable ? new Dictionary<string, string> { [given.Split('=')[0]] = given.Split('=')[1] } : [], ["debug-calls"]);
            // A mistake may show in the constructor or only when its setting is read, so all the
            // settings are read within the same lambda.
            _ = (options.Certificate(), options.Folder("live", "live-*.json"), options.Database, options.Address("[::]:1"),
                options.Count("sign-ins", 1), options.Proxies());
        });
        // Escape turns each * into \*, which then becomes .*; the rest must match to the letter,
        // from start to end.
        Assert.Matches($"^{System.Text.RegularExpressions.Regex.Escape(sentence).Replace("\\*", ".*")}$", refusal.Message);
    }

    [Fact]
    public void ArgumentsComeBeforeVariables()
    {
        var variables = new Dictionary<string, string>
        {
            ["BRIMVALE_SERVER_SIGN_INS"] = "7",
            ["BRIMVALE_SERVER_KEY"] = "a",
            ["PATH"] = "/bin",
        };
        // Only the first = parts name and value, so the key is "b=c" and beats the variable's "a".
        // The 7 comes from its variable, as no argument names it, and PATH is no mistake.
        var options = new ServerOptions(["--key=b=c", "--debug-calls"], variables, ["debug-calls"]);
        Assert.Equal((7, "b=c", true), (options.Count("sign-ins", 1), options["key"], options.Has("debug-calls")));
    }
}
