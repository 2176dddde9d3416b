/*
 * Holds the client's exceptions; MgUnExpectedError derives directly from Exception, so a catch of
 * MgException does not cover it.
 */
namespace mg.sdk;

public class MgException : Exception;

public sealed class AuthFailedException : MgException;

public sealed class MgUnExpectedError(string message, Exception? inner = null) : Exception(message, inner);
