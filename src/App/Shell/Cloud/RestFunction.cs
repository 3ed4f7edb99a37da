using System.Text;
using System.Text.Json;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum FunctionErrorType { Unknown, AuthTokenExpired, Maintenance, DataParse, Timeout }

/// <summary>The addresses of the server functions.</summary>
public static class FunctionsConst
{
    public static string SERVER_ADDRESS => CloudRefs.Config.FunctionsAddress;
    public static string GET_SERVER_TIME => SERVER_ADDRESS + "getServerTime";
}

/// <summary>One request to a server function that answers a T as JSON. An object is sent once; a retry makes a new one.</summary>
public abstract class RestFunction<T>(int timeout = 5) where T : class
{
    private const string MAINTENECE_ERROR_CODE = "ERMEMO";
    private const int INTERNAL_SERVER_ERROR = 500;

    protected static readonly LogTag Tag = new("Functions", "#008B8B");

    private Action? cancelRequest;

    protected Action<T>? OnResponse { get; private set; }
    protected Action<FunctionErrorType>? OnError { get; private set; }
    protected bool IsCancelled { get; private set; }

    protected abstract string FunctionUrl { get; }
    protected virtual RequestMethod Method => RequestMethod.Get;

    /// <summary>False for answers that hold secrets.</summary>
    protected virtual bool LogsResponse => true;

    /// <summary>Exactly one of the callbacks runs, in a later frame, unless Cancel comes first.</summary>
    public void SendRequest(Action<T>? onResponse, Action<FunctionErrorType>? onError)
    {
        AppLog.Log($"Send rest function '{GetType().Name}'", Tag);
        OnResponse = onResponse;
        OnError = onError;
        var request = new ServerRequest(Method, FunctionUrl, timeout);
        if (Method == RequestMethod.Post)
        {
            request.Body = Encoding.UTF8.GetBytes(GetPostData());
            request.Headers["Content-Type"] = "application/json";
        }
        FillHeader(request);
        Send(request);
    }

    public void Cancel()
    {
        IsCancelled = true;
        OnResponse = null;
        OnError = null;
        cancelRequest?.Invoke();
    }

    protected virtual void Send(ServerRequest request) => cancelRequest = CloudRefs.Functions.Send(request, Complete);

    protected virtual string GetPostData() => "";

    protected virtual void FillHeader(ServerRequest request) { }

    /// <summary>False if the answer lacks required data; it then counts as a DataParse error.</summary>
    protected virtual bool IsComplete(T data) => true;

    protected virtual void HandleResponse(T data) => OnResponse?.Invoke(data);

    protected virtual void HandleResponseError(ServerAnswer answer)
    {
        AppLog.LogError($"Function request error [{answer.Status}] {answer.Body} - {answer.Error}.", Tag);
        OnError?.Invoke(GetErrorCode(answer));
    }

    protected virtual FunctionErrorType GetErrorCode(ServerAnswer answer) => answer switch
    {
        { Body: MAINTENECE_ERROR_CODE, Status: INTERNAL_SERVER_ERROR } => FunctionErrorType.Maintenance,
        { Error: "Request timeout", Status: 0 } => FunctionErrorType.Timeout,
        _ => FunctionErrorType.Unknown,
    };

    private void Complete(ServerAnswer answer)
    {
        if (answer.Result != ServerResult.Success)
            HandleResponseError(answer);
        else if (Parse(answer.Body) is { } data)
            HandleResponse(data);
    }

    /// <summary>Null after it has reported DataParse.</summary>
    private T? Parse(string body)
    {
        if (LogsResponse)
            AppLog.Log($"Function response: {body}", Tag);
        try
        {
            return Json.Read<T>(body) is { } data && IsComplete(data) ? data : throw new JsonException("The answer is incomplete.");
        }
        catch (JsonException exception)
        {
            OnError?.Invoke(FunctionErrorType.DataParse);
            AppLog.LogError($"Deserialization exception:\n{exception}", Tag);
            return null;
        }
    }
}
