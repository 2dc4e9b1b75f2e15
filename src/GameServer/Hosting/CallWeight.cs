namespace Brimvale.GameServer;

/// <summary>
/// What a call may carry: as much as the game's own does, with room. A route that says nothing has a usual one, so that none is without a
/// limit; what only asks brings nothing at all.
/// </summary>
/// <param name="LargestBody">In bytes, packed or unpacked.</param>
/// <param name="MayAnswerMuch">Only so many of these are answered at once.</param>
sealed record CallWeight(int LargestBody, bool MayAnswerMuch = false)
{
    public static readonly CallWeight Question = new(0), Usual = new(16 << 10);

    /// <summary>Brings up to 256 names, and answers with all that an account has.</summary>
    public static readonly CallWeight NamesSaves = new(64 << 10, MayAnswerMuch: true);

    public static readonly CallWeight WritesSaves = new(4 << 20);
}
