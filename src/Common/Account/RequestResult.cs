namespace Brimvale.Common.Account;

/// <summary>How an operation on the player's account ended.</summary>
public sealed record RequestResult(bool Success = false, string Message = "");
