namespace BackendHttp;

public static class ApiCallbacks
{
    /// <summary>The callback form of any operation: exactly one of the three runs, where the call was made.</summary>
    public static async void Then<T>(
        this Task<T> call, Action<T> success, Action<ApiResponseException> apiFail, Action<Exception> genericFail)
    {
        T answer;
        try
        {
            answer = await call;
        }
        catch (Exception error)
        {
            if (error is ApiResponseException refusal) apiFail(refusal);
            else genericFail(error);
            return;
        }
        success(answer);
    }
}
