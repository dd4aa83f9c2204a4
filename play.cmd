@echo off
rem Builds the game and starts it. Options go to the game; --help lists them.
pushd "%~dp0"
where dotnet >nul 2>nul || (echo The .NET SDK is missing. Install version 10: https://dotnet.microsoft.com/download & exit /b 1)
where npm >nul 2>nul || (echo npm is missing; it fetches the art and the fonts. Install Node.js 20 or newer: https://nodejs.org & exit /b 1)
if not exist src\Desktop\bin\Release echo Building the game and its art. Later starts won't take these minutes.
dotnet build src/Desktop -c Release -v q -clp:ErrorsOnly --nologo || exit /b 1
rem Files that the options name lie where the player stands.
popd
"%~dp0src\Desktop\bin\Release\net10.0\Mislaid.exe" %*
