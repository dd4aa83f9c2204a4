@echo off
rem Builds everything and runs the tests. The tests with a real window need Linux.
cd /d "%~dp0"
where dotnet >nul 2>nul || (echo The .NET SDK is missing. Install version 10: https://dotnet.microsoft.com/download & exit /b 1)
where npm >nul 2>nul || (echo npm is missing; it fetches the art and the fonts. Install Node.js 20 or newer: https://nodejs.org & exit /b 1)
dotnet build -v q -clp:ErrorsOnly --nologo || exit /b 1
dotnet run --no-build --project tools/Tables -- --check || exit /b 1
dotnet run --no-build --project tools/ContentCheck || exit /b 1
dotnet format whitespace --verify-no-changes --no-restore || exit /b 1
dotnet run --no-build --project tools/KillSaves -- 12 || exit /b 1
dotnet run --no-build --project tools/KillRuns -- 8 || exit /b 1
dotnet test --no-build --nologo || exit /b 1
dotnet run -c Release --project tools/Bench -- --check
